# What has gone while another screen was open cannot be sold any more, even before the market has told its new list.
passed 1060
game
press MainMenuFrame/shop_btn
wait 0.5
server G2C_ITEMS {"all": true, "changed": [{"id": 990001, "entry": 40001, "count": 5}]}
press DealFrame/sell_btn
wait 1
press GoodSellFrame/menu3
wait 1.5
shown "GoodSellFrame/Stamina potion"
during RuinZone
wait 1
server G2C_ITEMS {"gone": [990001]}
wait 0.3
slow 0.2
press RuinZoneHouseFrame/return
wait 0.2
shown GoodSellFrame
hidden "GoodSellFrame/Stamina potion"
