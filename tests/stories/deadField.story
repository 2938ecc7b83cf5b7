# On a Saturday evening: the enemy keeps his wounds, and whoever falls stays out of the lineup until light heals him.
hero level 70
game
time 332280
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/richang
wait 0.5
press OrdinaryActivityFrame/checkBox2
wait 0.5
picture /tmp/instances/s/dead0.png
press "OrdinaryActivityFrame/The dead field (Lv. 60)/go_btn"
wait 0.6
picture /tmp/instances/s/dead1.png
press AbsoZoneFrame/rule
wait 0.5
picture /tmp/instances/s/dead2.png
press BossExplainFrame/close_btn
wait 0.3
press AbsoZoneFrame/enter
wait 0.6
picture /tmp/instances/s/dead3.png
press AbsoZoneHouseFrame/touch
wait 0.6
press EmbattleFrame/sure_btn
wait 0.6
fought
wait 1
picture /tmp/instances/s/dead4.png
press AbsoZoneHouseFrame/touch
wait 0.6
picture /tmp/instances/s/dead5.png
