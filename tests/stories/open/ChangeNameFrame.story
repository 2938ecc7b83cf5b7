game
open ItemBeiBaoFrame
press ItemBeiBaoFrame/menu2
wait 1.5
drag "ItemBeiBaoFrame/Fox charm/image" "ItemBeiBaoFrame/Torn page/image"
wait 1
press "ItemBeiBaoFrame/Letter of a new name/use_btn"
wait 1
