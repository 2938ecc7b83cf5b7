# On a slow connection the room of the ruins does not come back when the hero leaves it at once, and he may enter again.
hero level 45
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
slow 0.4
press RuinZoneFrame/enter
wait 0.9
press RuinZoneHouseFrame/return
wait 0.3
hidden RuinZoneHouseFrame
wait 0.2
hidden RuinZoneHouseFrame
wait 0.2
hidden RuinZoneHouseFrame
slow 0
wait 1
press RuinZoneFrame/enter
wait 0.5
shown RuinZoneHouseFrame
