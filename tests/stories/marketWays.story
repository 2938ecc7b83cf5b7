# A way to the market leads to the page that has the item, and nowhere while the market is closed to the hero.
game
time 50000
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu4
wait 1
press "ItemBeiBaoFrame/Aurora ore/bg_label"
press ItemHintFrame/action1
wait 0.5
press "FunTipsFrame/Black market/go_btn"
wait 1
shown "BlackMarketFrame/Aurora ore"
press BlackMarketFrame/return
wait 1
press ItemBeiBaoFrame/menu4
wait 1
press "ItemBeiBaoFrame/Aurora ore/bg_label"
press ItemHintFrame/action1
wait 0.5
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "9"}]}
grey "FunTipsFrame/Market/go_btn"
press "FunTipsFrame/Market/go_btn"
tip FEATURE_FROM_LEVEL "The market" 10
shown FunTipsFrame

# whoever leaves the auction house to look for an item comes back to it, and from there to the market
press FunTipsFrame/close_btn
wait 0.5
back
wait 0.5
open DealFrame
press DealFrame/AH_btn
wait 0.5
server G2C_ITEMS {"all": true}
press AuctionHouseFrame/menu2
press "AuctionHouseFrame/Star stone/get_btn"
wait 0.5
press FunTipsFrame/Recruiting/go_btn
wait 0.5
press SelectPetToChallengeFrame/return
wait 0.5
press AuctionHouseFrame/return
wait 0.5
shown DealFrame
