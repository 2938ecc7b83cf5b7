# Nobody is sent to a shop for what he can get no more of there today.
game
server G2C_ITEM_TRADE_LIMIT {"bought": [{"entry": 61001, "count": 99}]}
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu4
wait 1
swipe 300 700 300 300
wait 1
press "ItemBeiBaoFrame/Ruby/image"
wait 0.3
press ItemHintFrame/action1
wait 0.5
text FunTipsFrame/Market/des ITEM_BUY_ALL_YOURSELF
grey FunTipsFrame/Market/go_btn
press FunTipsFrame/Market/go_btn
tip ITEM_BUY_ALL_YOURSELF
shown FunTipsFrame
press "FunTipsFrame/Auction house/go_btn"
wait 1
shown AuctionHouseFrame
