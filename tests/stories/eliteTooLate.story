# The eighteen pets for the elite fight cannot be changed any more once it begins: whoever still has their list open hears so from the server.
time 24102400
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
online 600
wait 2
press LegionChoosePlayerFrame/sure_btn
wait 0.3
sent C2G_ELITE_PETS
tip RESULT_ELITE_TOO_LATE
hidden LegionChoosePlayerFrame
