# Whoever only watches his legion's elite fight may look at the lineup, too, and is asked before he leaves.
time 2419200
game
open LegionBestNumberFrame
wait 0.8
press LegionBestNumberFrame/apply
wait 0.5
time 515800
wait 2
press LegionBestNumberFrame/enter
wait 1
press LegionVsFrame/prepare
wait 0.8
press LegionBattleFrame/spy
wait 0.5
text LegionSpyEnemyFrame/words ELITE_WATCHES
grey LegionSpyEnemyFrame/three
press LegionSpyEnemyFrame/one
tip ELITE_WATCHES
press LegionSpyEnemyFrame/close_btn
wait 0.5
press LegionBattleFrame/sure
question LEGION_FIGHTCONTENT33
press ConfirmFrame/ok
wait 0.5
press LegionVsFrame/return
question LEGION_FIGHTCONTENT25
press ConfirmFrame/ok
wait 0.5
hidden LegionVsFrame
