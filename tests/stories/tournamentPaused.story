# While the tournament is switched off, nobody signs up.
hero closedFunctions ["wudou"]
game
open WarfareFrame
wait 1
text WarfareFrame/pause_rd WARFARE_ZANTINGJUBAN
hidden WarfareFrame/attend
press WarfareFrame/enter
wait 0.5
shown WarfarePreVideoFrame
