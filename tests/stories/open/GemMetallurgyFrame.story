game
server G2C_MAGIC_STONE_INSTRUCT {"allLevel": [9, 7, 4, 2]}
open GemUpdateFrame
wait 0.5
press "GemUpdateFrame/Fine Green room/forge"
wait 0.5
