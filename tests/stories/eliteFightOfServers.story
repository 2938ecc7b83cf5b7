# The elite fight across servers: the hero goes there, fights, and comes home.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/global_elite
wait 0.8
press GlobalLegionBestNumberFrame/add5
wait 0.6
press GlobalLegionChooseMemberFrame/Rowan/choose
wait 0.6
press GlobalLegionBestNumberFrame/apply
wait 0.6
shown "GlobalLegionTofightFrame/Stubborn Larks"
press GlobalLegionTofightFrame/return
wait 0.5
time 429400
wait 2
press GlobalLegionBestNumberFrame/enter
wait 4
press GlobalLegionVsFrame/prepare
wait 0.8
press GlobalLegionBattleFrame/formation
tip GLOBAL_LADDER_TIPS29
press GlobalLegionBattleFrame/spy
wait 0.5
press GlobalLegionSpyEnemyFrame/one
sent C2G_ELITE_ASK {"global":true,"ask":8,"value":1}
wait 0.5
ready GlobalLegionSpyEnemyFrame/one
# places without a pet took no spy
server G2C_ELITE_HIMSELF {"global": true, "pets": [101], "enemy": [0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, -1, -1, -1, -1, -1, -1]}
ready GlobalLegionSpyEnemyFrame/one
server G2C_ELITE_HIMSELF {"global": true, "pets": [101], "enemy": [101, 113, 115, 118, 121, 122]}
grey GlobalLegionSpyEnemyFrame/one
time 80
wait 3
hidden GlobalLegionBattleFrame
press FightTimeFrame/auto_btn
wait 100
press FightPVPFrame/return
wait 2

# The fight ends while he is asked whether he wants to go home: he is there.
press GlobalLegionVsFrame/return
question GLOBAL_TUICHU
time 4000
wait 5
hidden ConfirmFrame
hidden GlobalLegionVsFrame
press GlobalLegionBestNumberFrame/return
wait 0.5
hidden ConfirmFrame
