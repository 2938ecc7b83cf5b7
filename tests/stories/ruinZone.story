# Three leaders hold a layer of the ruins. A rift swallows one, the others fall, and what the layer gives is claimed.
hero level 45
game
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
text RuinZoneFrame/layer RUIN_ZONE_TIPS4 1
press RuinZoneFrame/enter
sent C2G_ENTER_DEAD_FIELD_PERSONAL {}
wait 0.5
hidden RuinZoneHouseFrame/hint
press RuinZoneHouseFrame/skill1
question ABSOZONE_USESKILL_CFM "Rift"
press ConfirmFrame/ok
wait 3
grey RuinZoneHouseFrame/wave1
# a skill that is used up says no more than that
grey RuinZoneHouseFrame/skill1
press RuinZoneHouseFrame/skill1
hidden ConfirmFrame
hidden TagTips2
press RuinZoneHouseFrame/touch
wait 0.6
press EmbattleFrame/sure_btn
wait 0.6
fought
wait 1
press RuinZoneHouseFrame/touch
wait 0.6
press EmbattleFrame/sure_btn
wait 0.6
fought
wait 1
text RuinZonePassFrame/title ABSOZONE_GONGXITONGGUAN 3
press RuinZonePassFrame/close_btn
wait 0.5
press RuinZoneHouseFrame/return
wait 0.5
text RuinZoneFrame/layer RUIN_ZONE_TIPS4 2
press RuinZoneFrame/hint
wait 0.6
press RuinZonePrizeFrame/row1/get
wait 0.3
shown RuinZonePrizeFrame/row1/stamp
grey RuinZonePrizeFrame/row2/get
press RuinZonePrizeFrame/checkBox2
wait 0.5
shown "RuinZonePrizeFrame/Wendel"
press RuinZonePrizeFrame/return
wait 0.5
press RuinZoneFrame/return
wait 0.5
hidden SecondMenuFrame/ruinZone/btnTips
press SecondMenuFrame/ruinZone
wait 0.5

# Alone against the next three, a young pet loses: the enemy stands where he stood, and an empty lineup fights nobody.
press RuinZoneFrame/enter
wait 0.5
press RuinZoneHouseFrame/touch
wait 0.6
press "EmbattleFrame/Ash Fox"
press "EmbattleFrame/Kite Dancer"
press "EmbattleFrame/Velvet Bat"
press "EmbattleFrame/Marble Lion"
press "EmbattleFrame/Opal Serpent"
press EmbattleFrame/sure_btn
wait 0.6
shown RuinZoneHouseFrame
press RuinZoneHouseFrame/touch
wait 0.6
press "EmbattleFrame/Dusk Knight"
press EmbattleFrame/sure_btn
wait 0.6
fought
wait 1
text RuinZoneHouseFrame/layer RUIN_ZONE_TIPS4 2
press RuinZoneHouseFrame/return
sent C2G_EXIT_DEAD_FIELD_PERSONAL {}
wait 0.3
hidden RuinZoneHouseFrame

# On Monday the ruins begin anew, also for whoever stands before them.
text RuinZoneFrame/layer RUIN_ZONE_TIPS4 2
time 440000
wait 2
text RuinZoneFrame/layer RUIN_ZONE_TIPS4 1
