# Whoever closes a window of the elite fight and opens it again on a slow line keeps what he has chosen.
time 604800
game
open LegionBestNumberFrame
wait 0.8
press LegionBestNumberFrame/add5
wait 0.6
press LegionChooseMemberFrame/Rowan/choose
wait 0.6
press LegionBestNumberFrame/apply
wait 0.5
time 515800
wait 2
press LegionBestNumberFrame/enter
wait 1
slow 0.5
press LegionVsFrame/prepare
wait 1.5
text LegionBattleFrame/power "0"
press LegionBattleFrame/buff
wait 1.2
press LegionBuffFrame/buff1
press LegionBuffFrame/sure_btn
wait 0.2
press LegionBattleFrame/buff
wait 0.3
press LegionBuffFrame/sure_btn
sent C2G_ELITE_BUFFS {"buffs": [1, 0, 0]}
wait 1.5
press "LegionBattleFrame/Honey Badger"
wait 0.2
press LegionBattleFrame/return
wait 0.5
press LegionVsFrame/prepare
wait 1.5
text LegionBattleFrame/power "3133"
