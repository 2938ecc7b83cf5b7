# Who rules a neighbour's city changes every other midnight, also while somebody looks at it.
time 351980
game
open NationWarMainFrame
wait 1
press NationWarMainFrame/page1/cell9_9
wait 0.6
text NationWarPreviewFrame/name "Basil Dale Lv.58"
wait 30
text NationWarPreviewFrame/name "Finn Crane Lv.57"
