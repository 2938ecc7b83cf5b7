# Whoever has fewer than eighteen pets chooses none for the elite fight: he is told that he brings them all.
time 2419200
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
server G2C_PETS {"pets": [{"entry": 101, "level": 10, "quality": 1}, {"entry": 136, "level": 10, "quality": 1}]}
press LegionBestNumberFrame/choose
wait 0.6
text LegionChoosePlayerFrame/count "Chosen: 2/18"
press LegionChoosePlayerFrame/sure_btn
tip LEGION_FGIHT_TEXT11 18
shown LegionChoosePlayerFrame
