game
open BraveTrialsBeforeFrame
wait 0.5
press BraveTrialsBeforeFrame/shop_btn
wait 0.5
server G2C_DRAGON_QUEST_POINT {"count": 130}
press "BraveTrialsShopFrame/Star nectar/buy_btn"
wait 1.5
