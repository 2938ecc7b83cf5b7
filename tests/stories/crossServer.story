# Away from home the menus ask to go home, and some windows close as soon as they open.
game
abroad union
press MainMenuFrame/shop_btn
question GLOBAL_TIPS
press ConfirmFrame/cancel
hidden ConfirmFrame
