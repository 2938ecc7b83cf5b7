# The eighteen pets for the elite fight cannot be changed any more once it begins, also while their list is open.
time 23587200
game
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/elite
wait 0.8
press LegionBestNumberFrame/add5
wait 0.6
press LegionChooseMemberFrame/Rowan/choose
wait 0.6
press LegionBestNumberFrame/choose
wait 0.6
ready LegionChoosePlayerFrame/sure_btn
online 515800
wait 2
grey LegionChoosePlayerFrame/sure_btn
press LegionChoosePlayerFrame/sure_btn
sent nothing
tip LEGION_FGIHT_TEXT12
