item 90042 2
item 90045 1
game
during BrokenHistory
wait 0.5
press BrokenHistroyToolFrame/tools_btn
wait 0.5
