# Whoever has lost in the war of the legions may pay to get up. Whoever thinks about it until he is up pays nothing.
game
time 10886400
wait 1
time 337900
wait 2
press MainMenuFrame/embattle_btn
wait 0.5
press "EmbattleFrame/Kite Dancer"
press "EmbattleFrame/Marble Lion"
press "EmbattleFrame/Opal Serpent"
press "EmbattleFrame/Ash Fox"
press EmbattleFrame/sure_btn
wait 0.5
open LegionWarfareStartFrame
wait 1
press LegionWarfareStartFrame/enter
wait 2
grey LegionWarfareMainFrame/fast_awake
press LegionWarfareMainFrame/fast_awake
tip LEGION_WARFARE_CONTENT32
tap 300 420
wait 5
tap 330 330
wait 20
press FightPVPFrame/return
wait 2
ready LegionWarfareMainFrame/fast_awake
press LegionWarfareMainFrame/fast_awake
question LEGION_WARFARE_REVIVE 10
wait 60
grey LegionWarfareMainFrame/fast_awake
press ConfirmFrame/ok
sent nothing
tip LEGION_WARFARE_CONTENT32
