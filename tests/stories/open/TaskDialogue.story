game
press TaskTraceFrame/row1
wait 4
