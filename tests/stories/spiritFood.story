# The better nectar is fed from the bag, several bottles at once, and the player sees what it does.
item 40126 2
game
press MainMenuFrame/beibao_btn
wait 1
press ItemBeiBaoFrame/menu2
wait 1
swipe 300 700 300 250
wait 1
swipe 300 600 300 400
wait 1
press "ItemBeiBaoFrame/Moon nectar/batch_btn"
wait 0.3
press DealItemFrame/next_btn
press DealItemFrame/sure_btn
sent C2G_FAIRY_DEVELOP {"fairyEntryId": 601, "itemList": [{"count": 2}]}
wait 0.5
text FairyListFrame/level FAIRY_LEVEL 36
# who is grown up keeps the rest
server G2C_FAIRIES {"fairies": [{"id": 601, "entryId": 601, "level": 100}]}
press FairyListFrame/return
wait 0.5
press "ItemBeiBaoFrame/Star nectar/use_btn"
sent nothing
tip FAIRY_LEVEL_REACH_MAX
