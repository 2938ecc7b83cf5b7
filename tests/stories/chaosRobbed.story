# A guilty hero is attacked, robbed and banished. He reads by whom, and what it costs to come back at once.
item 40002 60
item 40008 2
keeps chaosHero {"wrathUntil": 1700003000, "guiltUntil": 1700300000}
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/enter
wait 0.5
press BrokenHistroyActivityListFrame/row1/enter
wait 0.5
press EmbattleFrame/sure_btn
wait 1
online 290
wait 120
text FightPkPrizeFrame/target_name "Mabel Teal"
press FightPkPrizeFrame/return
wait 1
question RESULT_CHAOS_FALLEN 30
press ConfirmFrame/ok
wait 0.5
press BrokenHistroyFrame/revenge
wait 0.5
text RevengeListFrame/row1/list HUNDUNSHIJIE20 2023 11 14 22 20 "Mabel Teal" "Mabel Teal"
press RevengeListFrame/return
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/enter
wait 0.5
press BrokenHistroyActivityListFrame/row1/enter
wait 0.5
text BrokenDieTiemFrame/tips HUNDUNSHIJIE18 60
press BrokenDieTiemFrame/Rebirth_btn
sent C2G_ROBBER_CLEAR_PUNISH {}
wait 1.5
hidden BrokenDieTiemFrame
press BrokenHistroyActivityListFrame/row1/enter
wait 0.5
press EmbattleFrame/sure_btn
wait 1
shown BrokenHistroyLayer/time
