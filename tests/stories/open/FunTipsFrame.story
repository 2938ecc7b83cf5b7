game
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu2
wait 1
press "ItemBeiBaoFrame/Fox charm/image"
wait 0.3
press ItemHintFrame/action2
wait 1.5
