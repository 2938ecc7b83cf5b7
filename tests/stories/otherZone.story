# The player lives an hour west of his realm. Its hours count, on Saturday for the dead field and on Friday for the war of
# the camps.
zone -3600
hero level 70
game
# When something ends is told by his own clock.
open LuckGamesFrame
wait 0.5
text "LuckGamesFrame/Wheel of fortune/time" "Until 2023-11-17, 22:59"
press "LuckGamesFrame/Mystery stele/play"
wait 0.5
text MysteriousStoneFrame/end "Until 2023-11-17,#br22:59:59"
press MysteriousStoneFrame/return
wait 0.5
press "LuckGamesFrame/Slot machine/play"
wait 0.5
press SoltMachineFrame/return
wait 0.5
press LuckGamesFrame/return
wait 0.5
open OrdinaryActivityFrame
time 332280
wait 3
text OrdinaryActivityFrame/sTime "Server time: 18:31:27"
press OrdinaryActivityFrame/checkBox2
wait 0.5
press "OrdinaryActivityFrame/The dead field (Lv.60)/go_btn"
wait 0.6
press AbsoZoneFrame/enter
wait 0.6
shown AbsoZoneHouseFrame
time 524500
wait 2
open OrdinaryActivityFrame
press OrdinaryActivityFrame/checkBox2
wait 0.5
press "OrdinaryActivityFrame/War of the camps (Lv.35)/go_btn"
wait 0.5
press ActivityFrame/enter_btn
wait 1
shown CampWarFrame
