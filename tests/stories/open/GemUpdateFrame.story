game
open GemMenuFrame
wait 1
press GemMenuFrame/GemPack_btn
wait 1
