game
open ItemBeiBaoFrame
press ItemBeiBaoFrame/DAOJU
wait 1.5
press "ItemBeiBaoFrame/Purse of coins/batch_btn"
wait 1
