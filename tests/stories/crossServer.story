# Away from home the menus ask to go home, and some windows close as soon as they open.
game
abroad union
press MainMenuFrame/shop_btn
question GLOBAL_TIPS
press ConfirmFrame/cancel
hidden ConfirmFrame
press MainMenuFrame/shop_btn
press ConfirmFrame/ok
wait 0.5
shown MainMenuFrame
press MainMenuFrame/beibao_btn
wait 0.5
shown ItemBeiBaoFrame
hidden ConfirmFrame
