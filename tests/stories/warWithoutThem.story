# Whose legion has been beaten, or did not come so far, finds the way into a fight that goes on without it shut.
hero faction 9
game
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/elite
wait 0.8
time 515800
wait 2
ready LegionBestNumberFrame/enter
time 1500
wait 2
grey LegionBestNumberFrame/enter
shown LegionBestNumberFrame/enter_glow
press LegionBestNumberFrame/enter
wait 0.4
tip RESULT_ELITE_OUT
press LegionBestNumberFrame/return
wait 0.5
press LegionFrame/alliances
wait 0.8
press UnionWarActivityInfoFrame/global
wait 0.8
time 429600
wait 3
text GlobalUnionWarActivityInfoFrame/status GLOBAL_UNION_WAR_CONTENT8
press GlobalUnionWarWinnerFrame/close_btn
wait 0.4
grey GlobalUnionWarActivityInfoFrame/knockout
press GlobalUnionWarActivityInfoFrame/knockout
wait 0.4
tip RESULT_UNION_AWAY
