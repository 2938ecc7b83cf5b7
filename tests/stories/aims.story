# The aims of a day: three battles and a word in the chat give prizes and points, and the points open a chest.
time 604800
game
press MainMenuPushFrame2/dayAim_btn
wait 0.5
press "DailyAimFrame/Win three battles/fast_btn"
wait 1
hidden DailyAimFrame
shown CopyCardFrame
fight 1011
fought
fight 1011
fought
fight 1011
fought
wait 1.5
# back on the map he sees at once what it has brought
press CopyCardFrame/return
wait 0.5
text "DailyAimFrame/Win three battles/progress" SEVEN_DAY_AIM_CONTENT 3 3
# two of them tell what coins and biscuits are for
swipe 300 700 300 100
wait 1.5
press "DailyAimFrame/Feed a pet/fast_btn"
wait 0.5
press ImmolationFrame/feed_btn
wait 0.5
press ImmolationFrame/close_btn
wait 0.5
shown "DailyAimFrame/Feed a pet/get_btn"
swipe 300 700 300 100
wait 1.5
swipe 300 700 300 400
wait 1
press "DailyAimFrame/Raise a team skill/fast_btn"
wait 1
press TeamSkillFrame/card1/shenji1
wait 0.5
press TeamSkillFrame/return
wait 1
text "DailyAimFrame/Feed a pet/progress" SEVEN_DAY_AIM_CONTENT 1 1
text "DailyAimFrame/Raise a team skill/progress" SEVEN_DAY_AIM_CONTENT 1 1
press DailyAimFrame/box1
wait 0.5
shown PrizePreviewFrame
press PrizePreviewFrame/return
wait 0.5
press "DailyAimFrame/Win three battles/get_btn"
sent C2G_OPERATE_INFO_PRIZE {"getIndex": 101, "getSeconfIndex": 1}
wait 0.3
press DailyAimFrame/box1
sent C2G_OPERATE_ACTIVE_PRIZE {"activityValue": 1}
wait 0.3
grey DailyAimFrame/box1
# another server counts them in a list
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"operateActiveValue\": [50], \"operateActivePrize\": [[1, 1]]}"}]}
image DailyAimFrame/box2 aimChestClosed2

# What goes on for good, and the prizes of the tower and the arena.
press DailyAimFrame/menu2
text "DailyAimFrame/Reach level 40/progress" SEVEN_DAY_AIM_CONTENT 38 40
press DailyAimFrame/second_menu2
wait 0.3
text DailyAimFrame/row1/fast_btn TASK_PANEL_QIANWANG
press DailyAimFrame/second_menu3
wait 0.3
text "DailyAimFrame/Reach rank 1500/fast_btn" TASK_PANEL_QIANWANG

# The next day all begins anew.
press DailyAimFrame/menu1
time 86400
wait 2
text "DailyAimFrame/Win three battles/progress" SEVEN_DAY_AIM_CONTENT 0 3
# Whoever has no bouquet to give hears where to get one.
server G2C_ITEMS {"all": true, "changed": []}
swipe 300 700 300 100
wait 1.5
press "DailyAimFrame/Give a friend a gift/fast_btn"
wait 1
hidden ItemBeiBaoFrame
text FunTipsFrame/name "Bouquet"
press FunTipsFrame/close_btn
wait 1
shown DailyAimFrame
