# Whoever taps on where a box has just gone pays, and sells, only once.
festival halloween
passed 1060
game
wait 1.2
press MainMenuPushFrame1/halloween_push_bg
wait 0.5
tap 478 550
wait 0.4
question CONFIRM_BUY_CHOLOCATE 88
tap 478 550
sent nothing
tip TAPPED_IN_HASTE
# after a moment's rest he means it
wait 0.6
tap 478 550
sent C2G_FESTIVAL_HALLOWEEN_BUY {}
wait 0.4
tap 478 550
wait 0.4
hidden ConfirmFrame
# nor does he buy the next one before he rests again
tap 478 550
wait 0.4
question CONFIRM_BUY_CHOLOCATE 88
tap 478 550
sent nothing
press ConfirmFrame/cancel
press HalloweenFrame/return
wait 0.5

press MainMenuFrame/shop_btn
wait 0.5
press DealFrame/sell_btn
wait 1
press GoodSellFrame/menu3
wait 1
press "GoodSellFrame/Torn page"
wait 0.5
tap 317 708
sent C2G_ITEM_TRADE_BUY {"itemType": 6}
# what he taps on now is offered, but not sold
wait 0.4
tap 317 708
sent nothing
wait 0.4
tap 317 708
sent nothing
wait 0.4
tap 317 708
sent nothing
wait 0.4
tap 317 708
sent nothing
shown DealItemFrame
