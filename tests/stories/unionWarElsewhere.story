# Whoever goes from the battle of the alliances to another place is there, and nowhere else.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/alliances
wait 0.8
time 170400
wait 2
press UnionWarActivityInfoFrame/enter
wait 1
press UnionWarActivityFrame/enter
wait 0.6
press EmbattleFrame/sure_btn
wait 2
shown UnionWarMainFrame
open OrdinaryActivityFrame
wait 0.6
press "OrdinaryActivityFrame/The great dragon/go_btn"
wait 1
press ActivityFrame/Enter_btn
wait 3
hidden UnionWarMainFrame
hidden UnionWarActivityFrame
