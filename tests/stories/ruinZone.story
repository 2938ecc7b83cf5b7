# Three leaders hold a layer of the ruins. A rift swallows one, the others fall, and the layer gives its rewards once.
hero level 45
game
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
picture /tmp/instances/s/ruin1.png
text RuinZoneFrame/layer RUIN_ZONE_TIPS4 1
press RuinZoneFrame/hint
wait 0.6
picture /tmp/instances/s/ruin2.png
grey RuinZonePrizeFrame/row1/get
press RuinZonePrizeFrame/SERVER_ACTIVITY
wait 0.5
picture /tmp/instances/s/ruin2b.png
press RuinZonePrizeFrame/return
wait 0.5
press RuinZoneFrame/enter
sent C2G_ENTER_DEAD_FIELD_PERSONAL {}
wait 0.5
picture /tmp/instances/s/ruin3.png
press RuinZoneHouseFrame/skill1
question ABSOZONE_USESKILL_CFM "Rift"
press ConfirmFrame/ok
wait 0.5
picture /tmp/instances/s/ruin4.png
press RuinZoneHouseFrame/touch
wait 0.6
picture /tmp/instances/s/ruin5.png
press EmbattleFrame/sure_btn
wait 0.6
fought
wait 1
picture /tmp/instances/s/ruin6.png
press RuinZoneHouseFrame/touch
wait 0.6
press EmbattleFrame/sure_btn
wait 0.6
fought
wait 1
picture /tmp/instances/s/ruin7.png
