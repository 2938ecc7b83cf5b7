# The spring festival: a wish a day, a gift after an hour, and a tree of red envelopes for everybody.
festival springFestival
item 40356 2
game
wait 1.2
press MainMenuPushFrame1/springFestival_push_bg
wait 1
grey SpringFestivalFrame/get
press SpringFestivalFrame/get
tip NOT_ENOUGH_ONLINE_TIME
press SpringFestivalFrame/return
wait 1
press MainMenuPushFrame2/springWish_push_bg
wait 1
slow 2
press SprFesWishGiftFrame/btn2
wait 3
sent C2G_FESTIVAL_WISH {"index": 2}
hidden SprFesWishGiftFrame
hidden MainMenuPushFrame2/springWish_push_bg
slow 0
wait 2
# who has wished is asked no more that day
wait 1.2
hidden MainMenuPushFrame2/springWish_push_bg
press MainMenuPushFrame2/moneyTree_push_bg
wait 1
# a tree for his legion waits until he has one
press SprFesMoneyTreeFrame/legion
server G2C_HERO_INFO {"changed": [{"name": "factionName", "value": ""}]}
grey SprFesMoneyTreeFrame/plant
press SprFesMoneyTreeFrame/plant
tip MONEY_TREE_TEXT6
server G2C_HERO_INFO {"changed": [{"name": "factionName", "value": "\"The Six\""}]}
ready SprFesMoneyTreeFrame/plant
press SprFesMoneyTreeFrame/server
press SprFesMoneyTreeFrame/plant
question MONEY_TREE_DIALOG_TEXT2 2 "All players" 1200
press ConfirmFrame/ok
wait 1
tip RESULT_TREE_PLANTED
text SprFesMoneyTreeFrame/items MONEY_TREE_TEXT4 0
grey SprFesMoneyTreeFrame/plant
press SprFesMoneyTreeFrame/plant
tip MONEY_TREE_TEXT7
press SprFesMoneyTreeFrame/return
wait 1.5
# somebody else's tree is older and comes first
press MainMenuPushFrame3/shakeTree_push_bg
wait 1
press SprFesMonTreeShakeFrame/sure_btn
wait 1.5
press MainMenuPushFrame3/shakeTree_push_bg
wait 1
text SprFesMonTreeShakeFrame/planter SHAKE_MONEY_TREE_TEXT1 "Rowan"
press SprFesMonTreeShakeFrame/sure_btn
wait 1.5
grey SprFesMonTreeShakeFrame/sure_btn
press SprFesMonTreeShakeFrame/sure_btn
tip RESULT_TREE_NONE
press SprFesMonTreeShakeFrame/close_btn
wait 1.2
hidden MainMenuPushFrame3/shakeTree_push_bg
# the hour has passed while he was looking elsewhere
online 3600
wait 1.5
press MainMenuPushFrame1/springFestival_push_bg
wait 1
text SpringFestivalFrame/online ENOUGH_ONLINE_TIME
ready SpringFestivalFrame/get
press SpringFestivalFrame/get
wait 0.6
hidden MainMenuPushFrame1/springFestival_push_bg
