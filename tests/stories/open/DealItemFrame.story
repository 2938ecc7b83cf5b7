game
open ItemBeiBaoFrame
press ItemBeiBaoFrame/menu2
wait 1.5
press "ItemBeiBaoFrame/Purse of coins/batch_btn"
wait 1
