# Players meet in the war of the legions: whoever walks up to another one fights him, and both watch.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/war
wait 0.8
press ActivityFrame/apply
wait 0.5
time 337600
wait 2
press ActivityFrame/out_mode
wait 1
time 300
wait 2
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Hazel C2G_FACTION_JOIN {"id": 12}
neighbour Hazel C2G_FACTIONWAR {"ask": 3}
press LegionWarfareStartFrame/enter
wait 6
tap 270 310
wait 6
shown FightFrame
hidden FightBackerFrame
wait 100
text FightPVPFrame/upper_name "Rowan"
text FightPVPFrame/lower_name "Hazel"
press FightPVPFrame/return
wait 2
shown LegionWarfareMainFrame
