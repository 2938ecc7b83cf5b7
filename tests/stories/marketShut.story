# The market buys nothing before its doors are open, whichever way leads there.
hero level 9
game
press MainMenuFrame/beibao_btn
wait 1
press ItemBeiBaoFrame/menu1
wait 0.5
press ItemBeiBaoFrame/btn_jiaoyisuo
tip GUIDE_TIPS_XIAYIGONGNENG "Selling at the market" "8-6"
press "ItemBeiBaoFrame/Sun Sword/bg_label"
hidden ItemHintFrame/action3
