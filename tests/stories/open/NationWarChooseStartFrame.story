game
open NationWarMainFrame
wait 1
press NationWarMainFrame/page1/cell8_9
wait 0.5
server G2C_GUOZHAN_MY_POINTS {"points": [{"isStronghold": true, "pointInfo": {"kind": 2, "a": 4, "b": 8}, "queueInfo": [101]}]}
press NationWarPointFrame/fight
wait 0.5
