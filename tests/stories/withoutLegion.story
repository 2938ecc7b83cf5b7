# Whoever has left his legion sees at the doors of its fights that they are not for him, and reads why.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/leave
press ConfirmFrame/ok
wait 0.5
back
wait 0.5
press SecondMenuFrame/richang
wait 0.5
press OrdinaryActivityFrame/checkBox2
wait 0.5
swipe 320 800 320 400
wait 1
press "OrdinaryActivityFrame/War of the legions/go_btn"
wait 0.8
grey ActivityFrame/apply
press ActivityFrame/apply
tip RESULT_ELITE_NO_LEGION
press ActivityFrame/return
wait 0.5
swipe 320 800 320 200
wait 1
press "OrdinaryActivityFrame/Elite fight/go_btn"
wait 0.8
grey LegionBestNumberFrame/apply
hidden LegionBestNumberFrame/apply_glow
press LegionBestNumberFrame/apply
tip RESULT_ELITE_NO_LEGION
grey LegionBestNumberFrame/add1
press LegionBestNumberFrame/add1
tip TROOPS_TEXT20
press LegionBestNumberFrame/return
wait 0.5
swipe 320 400 320 700
wait 1
press "OrdinaryActivityFrame/War of the alliances/go_btn"
wait 0.8
grey UnionWarActivityInfoFrame/apply
press UnionWarActivityInfoFrame/return
wait 0.5
open ChampionModel_ResultFrame
wait 0.5
server G2C_FACTIONWAR_READY {"state": {"status": 3}}
press ChampionModel_ResultFrame/enter
tip TROOPS_TEXT20
