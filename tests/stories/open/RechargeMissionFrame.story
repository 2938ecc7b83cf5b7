game
open AllActivityFrame
wait 0.5
press AllActivityFrame/menu2
wait 0.3
press AllActivityFrame/goToMission
wait 0.3
