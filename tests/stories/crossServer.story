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

# the chat along the head of the map is there again, too
back
wait 0.5
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": 900001, "name": "Alder", "data": "one"}}
shown ChatTraceFrame/chatBg
