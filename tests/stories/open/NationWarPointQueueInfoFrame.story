game
open NationWarMainFrame
wait 1
press NationWarMainFrame/page1/cell8_9
wait 0.5
# the realm, where the hero holds nothing, answers later
slow 0.9
server G2C_GUOZHAN_MY_POINTS {"points": [{"isStronghold": true, "isOwn": true, "pointInfo": {"kind": 2, "a": 4, "b": 8}, "queueInfo": [101, 102, 115]}]}
wait 1
press NationWarPointFrame/fight
wait 0.5
press NationWarChooseStartFrame/row2/btn
wait 0.5
slow 0
