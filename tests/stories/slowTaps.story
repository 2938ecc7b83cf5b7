# The server answers late, and the player taps again. What he has said and sold stays said and sold.
passed 1060
item 1003 20
game
press MainMenuFrame/shop_btn
wait 0.5
press DealFrame/sell_btn
wait 1
press GoodSellFrame/batchsell_btn
wait 0.3
press GoodSellFrame/menu_q_3
slow 0.8
press GoodSellFrame/sure_btn
twice ConfirmFrame/ok
shown GoodSellFrame/sure_btn
wait 2
shown GoodSellFrame/batchsell_btn
text GoodSellFrame/purses/store_cash "259240"
press GoodSellFrame/return
wait 0.5
press DealFrame/return
wait 0.5

# who has gone on to another tab does not want to sell the ore any more
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu4
wait 1
press "ItemBeiBaoFrame/Comet ore/bg_label"
press ItemHintFrame/action2
wait 0.5
press GoodSellFrame/menu1
wait 2
press GoodSellFrame/menu2
wait 2
hidden DealItemFrame
press GoodSellFrame/return
wait 0.5
press ItemBeiBaoFrame/return
wait 0.5

# ready is ready
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel3
press ChatInChannelFrame/legion_pk
wait 6
press LegionPKChatFrame/ready_btn
wait 0.5
press LegionPKChatFrame/ready_btn
tip OPERATION_TOO_BUSY_TRY_LATER
wait 2
text LegionPKChatFrame/ready_btn CAMPWAR_QUXIAOZHUNBEI
