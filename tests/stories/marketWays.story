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
tip WINDOW_NOT_OPEN
shown FunTipsFrame
