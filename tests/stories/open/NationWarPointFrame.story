game
open NationWarMainFrame
wait 1
press NationWarMainFrame/page1/cell8_9
wait 0.4
