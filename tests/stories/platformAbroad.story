# Whoever is signed in by a platform travels and comes home as the same hero.
setting canLogin on
setting QD_Key elsewhere
login
press LoginAuthFrame/play
signedIn 0 {"account": 4711, "token": "a word of the platform"}
write "Wren"
enter
wait 0.3
enter
wait 0.5
shown MainMenuFrame
abroad union
sent C2G_LOGIN {"account": "4711", "secret": "a word of the platform"}
wait 3
press MainMenuFrame/shop_btn
question GLOBAL_TIPS
press ConfirmFrame/ok
sent C2G_LOGIN {"account": "4711", "secret": "a word of the platform"}
wait 0.5
hidden ConfirmFrame
press MainMenuFrame/beibao_btn
wait 0.5
shown ItemBeiBaoFrame
