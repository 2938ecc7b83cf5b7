# Whoever has given up waiting at the door of the world of chaos is not taken there later.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/chaos
wait 1
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/enter
wait 1
slow 7
press BrokenHistroyActivityListFrame/row1/enter
wait 11
press BrokenHistroyActivityListFrame/return
wait 8
hidden EmbattleFrame
