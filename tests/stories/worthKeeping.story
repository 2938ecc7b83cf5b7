# Whoever sells many pieces at once reads which of them are worth keeping, and why.
passed 1060
game
press MainMenuFrame/shop_btn
wait 0.5
press DealFrame/sell_btn
wait 1
text "GoodSellFrame/Aurora Mask/keep" ""
press GoodSellFrame/batchsell_btn
wait 0.3
text "GoodSellFrame/Aurora Mask/keep" SELL_KEEP_RISEN
text "GoodSellFrame/Dawn Helmet/keep" ""
swipe 300 560 300 180
wait 1
swipe 300 560 300 180
wait 1
text "GoodSellFrame/Sun Mask/keep" SELL_KEEP_NEEDED
