# Anna looks for somebody who takes the free place in the elite fight, and Rowan takes it meanwhile. She puts nobody out, for another place is free.
time 24102400
game
player Anna
game
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/elite
wait 0.8
press LegionBestNumberFrame/playerIcon1
wait 0.6
press LegionChooseMemberFrame/Zora/choose
wait 0.6
text LegionBestNumberFrame/name1 ""
press LegionBestNumberFrame/add5
wait 0.6
player Rowan
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/elite
wait 0.8
press LegionBestNumberFrame/add5
wait 0.6
press LegionChooseMemberFrame/Rowan/choose
wait 0.6
player Anna
press LegionChooseMemberFrame/Anna/choose
wait 0.6
hidden LegionChooseMemberFrame
text LegionBestNumberFrame/name1 "Anna"
text LegionBestNumberFrame/name5 "Rowan"
