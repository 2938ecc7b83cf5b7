# On a Saturday evening the dead field opens. Enemies keep their wounds there, and so do the pets: whoever falls stays
# away until light heals him.
hero level 70
pet 101 120
pet 136 120
pet 122 120
pet 138 120
pet 140 120
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/richang
wait 0.5
press OrdinaryActivityFrame/checkBox2
wait 0.5
time 332280
wait 1
press OrdinaryActivityFrame/checkBox1
press OrdinaryActivityFrame/checkBox2
wait 0.5
press "OrdinaryActivityFrame/The dead field (Lv.60)/go_btn"
wait 0.6
press AbsoZoneFrame/hint
wait 0.5
shown AbsoZonePrizeFrame
back
wait 0.5
press AbsoZoneFrame/enter
wait 0.6
press AbsoZoneHouseFrame/skill4
press ConfirmFrame/ok
wait 0.3
text AbsoZoneHouseFrame/health_text "80%"
press AbsoZoneHouseFrame/skill2
press ConfirmFrame/ok
tip RESULT_INSTANCE_NO_NEED
press AbsoZoneHouseFrame/touch
wait 0.6
press EmbattleFrame/sure_btn
wait 0.6
fought
wait 1
text AbsoZoneHouseFrame/wave "Enemy 2/3"

# Dusk Knight alone gives way without a word of defeat, and the enemy keeps what he has taken from him.
press AbsoZoneHouseFrame/touch
wait 0.6
press "EmbattleFrame/Ash Fox"
press "EmbattleFrame/Kite Dancer"
press "EmbattleFrame/Velvet Bat"
press "EmbattleFrame/Marble Lion"
press "EmbattleFrame/Opal Serpent"
press "EmbattleFrame/Dusk Knight"
press EmbattleFrame/sure_btn
wait 0.6
fought
wait 0.5
tip RESULT_INSTANCE_LOST
press AbsoZoneHouseFrame/touch
wait 0.6
press "EmbattleFrame/Dusk Knight"
tip SKYTOWER_BUXIAJINZHI
press EmbattleFrame/return
wait 0.5
press AbsoZoneHouseFrame/skill2
press ConfirmFrame/ok
wait 0.3
text AbsoZoneHouseFrame/wave "Enemy 2/3"

# Time runs out for the layer, and then for the whole field.
time 480
wait 2
tip RESULT_INSTANCE_TIME
text AbsoZoneHouseFrame/wave "Enemy 1/3"
time 1320
wait 2
tip RESULT_INSTANCE_OVER
hidden AbsoZoneHouseFrame
text AbsoZoneFrame/clock "Open: Sat, 18:30-19:00 server time"
