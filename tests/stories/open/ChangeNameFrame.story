game
open ItemBeiBaoFrame
press ItemBeiBaoFrame/menu2
wait 1.5
press "ItemBeiBaoFrame/Letter of a new name/use_btn"
wait 1
