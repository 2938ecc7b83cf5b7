# The reward for a rank in the arena, or for a floor of the tower, that was reached for the first time calls the hero to
# his goals until he has claimed it.
time 604800
game
wait 1
hidden MainMenuPushFrame2/dayAim_btn/btnTips
server G2C_EXCITE_DATA {"exciteType": "singlejjc", "exciteData": [{"index": 1, "status": 1}]}
shown MainMenuPushFrame2/dayAim_btn/btnTips
server G2C_EXCITE_DATA {"exciteType": "singlejjc", "exciteData": [{"index": 1, "status": 2}]}
hidden MainMenuPushFrame2/dayAim_btn/btnTips
server G2C_EXCITE_DATA {"exciteType": "singletower", "exciteData": [{"index": 1, "status": 1}]}
shown MainMenuPushFrame2/dayAim_btn/btnTips
