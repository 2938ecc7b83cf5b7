game
during BrokenHistory
wait 0.5
press BrokenHistroyMenuFrame/open_btn
wait 0.5
