game
open ItemBeiBaoFrame
wait 1.5
press ItemBeiBaoFrame/menu1
wait 0.5
press "ItemBeiBaoFrame/Sun Sword/bg_label"
wait 1
