# Whoever has no element stone gets his first from a rough one, which the trials' shop sells.
hero level 85
item 64210 2
game
press MainMenuFrame/beibao_btn
wait 1
press ItemBeiBaoFrame/DAOJU
wait 1
swipe 300 700 300 100
wait 1
swipe 300 700 300 100
wait 1
swipe 300 700 300 100
wait 1
press "ItemBeiBaoFrame/Rough element stone/use_btn"
press ConfirmFrame/ok
wait 0.3
tip "You used Rough element stone."
