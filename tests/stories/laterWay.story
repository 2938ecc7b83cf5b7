# Whoever looks for material reads which way opens later.
game
server G2C_ITEMS {"changed": [], "all": true}
open JipinMakeFrame
wait 0.5
press "JipinMakeFrame/Frost Mask/make_btn"
wait 0.5
press EquipmakehintFrame/item1
wait 0.5
text "FunTipsFrame/Your goals/des" WAY_AFTER_FIRST_WEEK
press "FunTipsFrame/Your goals/go_btn"
tip WAY_AFTER_FIRST_WEEK
time 604800
wait 1.5
press "FunTipsFrame/Your goals/go_btn"
wait 1
shown DailyAimFrame
