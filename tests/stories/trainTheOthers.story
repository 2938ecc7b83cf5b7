# When all who fight know as much as their hero, the goal to feed a pet leads to the best of the others.
time 604800
hero level 17
game
server G2C_PETS {"pets": [{"entry": 101, "level": 17, "quality": 5, "experience": 262, "combateForce": 3000}, {"entry": 102, "level": 1, "quality": 1, "combateForce": 390}, {"entry": 139, "level": 13, "quality": 5, "combateForce": 2270}]}
press MainMenuPushFrame2/dayAim_btn
wait 0.5
swipe 300 700 300 100
wait 1.5
press "DailyAimFrame/Feed a pet/fast_btn"
wait 0.5
text ImmolationFrame/card/name "North Wind"
hidden ImmolationFrame/feed_btn/btnTips
