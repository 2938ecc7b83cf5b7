# What stands at the edge of the map changes while the hero plays.
hero VIP_level 0
passed 1013
game
# a first purchase clears away what is over
server G2C_RECHARGE_ACTIVITIES {"activities": []}
wait 1.2
shown MainMenuPushFrame1/activityRecharge_bg
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"IsFirstRecharge\": [2]}"}]}
wait 0.3
hidden MainMenuPushFrame1/activityRecharge_bg
game
server G2C_RECHARGE_ACTIVITIES {"activities": []}
server G2C_PET_PUSH_EVENT {}
server G2C_PET_BREAK_OUT_EVENT {}
wait 1.2
# what is over goes at a touch
press MainMenuPushFrame1/activityRecharge_bg
hidden RechargeActivityFrame
wait 1.2
press MainMenuPushFrame3/first_push_bg
wait 0.5
shown FirstPayFrame
back
wait 0.5
# who has paid once finds what a young server has for him
press MainTopFrame/gold_bg
wait 0.4
press PayFrame/buy1
wait 0.3
press PayFrame/return
wait 0.4
server G2C_RECHARGE_ACTIVITIES {"activities": []}
wait 0.1
press MainMenuPushFrame3/second_push_bg
wait 0.5
shown OpenServiceActivityFrame
press OpenServiceActivityFrame/return
wait 0.5
# the first week ends, and the aims of every day take the place of its own
shown MainMenuPushFrame2/sevenDay_btn
time 604800
wait 1.5
hidden MainMenuPushFrame2/sevenDay_btn
press MainMenuPushFrame2/dayAim_btn
wait 0.5
shown DailyAimFrame
# What a trader has to say steps aside for them
game
wait 1
tap 420 700
wait 3
tap 250 480
wait 3
press map/npc3/button1
wait 0.5
shown DealFrame
