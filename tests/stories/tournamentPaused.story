# While the tournament is switched off, nobody signs up.
hero closedFunctions ["wudou"]
game
open WarfareFrame
wait 1
text WarfareFrame/pause_rd WARFARE_ZANTINGJUBAN
hidden WarfareFrame/attend
grey WarfareFrame/enter
press WarfareFrame/enter_refusal
tip WARFARE_ZANTINGJUBAN
