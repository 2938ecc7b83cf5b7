# A festival ends before the player's eyes, and all its icons go at once. Its screen stays until he closes it.
festival springFestival
game
wait 1.2
shown MainMenuPushFrame1/springFestival_push_bg
shown MainMenuPushFrame2/springWish_push_bg
press MainMenuPushFrame1/springFestival_push_bg
wait 1
open SprFesMoneyTreeFrame
wait 0.5
time 1224000
wait 1.2
press SprFesMoneyTreeFrame/plant
tip RESULT_FESTIVAL_OVER
press SprFesMoneyTreeFrame/return
wait 6
press SpringFestivalFrame/get
wait 0.3
tip RESULT_FESTIVAL_OVER
press SpringFestivalFrame/return
wait 1
hidden MainMenuPushFrame1/springFestival_push_bg
hidden MainMenuPushFrame2/springWish_push_bg

# his hour online is complete just as it ends
server G2C_FESTIVAL_SPRING {"etime": 1708041620, "onlineTime": 3580, "countedAt": 1708041600}
open SpringFestivalFrame
text SpringFestivalFrame/get RETURN_GET
wait 25
shown SpringFestivalFrame
