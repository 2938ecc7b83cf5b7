game
open NationWarMainFrame
wait 1
press NationWarMainFrame/page1/cell9_9
wait 0.6
