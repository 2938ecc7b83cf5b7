# The rooms of the magic stones: forged, the stones in them grow too.
hero level 60
passed 1051
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/gem
wait 0.6
hidden GemMenuFrame/updateActived
press GemMenuFrame/GemPack_btn
sent C2G_MAGIC_STONE_INSTRUCT {}
wait 0.8
text "GemUpdateFrame/Fine Green room/level" "Lv.9"
picture /tmp/stones_rooms.png
press "GemUpdateFrame/Fine Green room/forge"
wait 0.5
picture /tmp/stones_forge.png
text GemMetallurgyFrame/rate_text "68%"
press GemMetallurgyFrame/forge_btn
sent C2G_MAGIC_STONE_FORGE {"roomToUpdate": 1100}
wait 0.5
press GemMetallurgyFrame/return
wait 0.5
shown GemUpdateFrame
press GemUpdateFrame/return
wait 0.5
press GemMenuFrame/GemInlay_btn
wait 2
picture /tmp/stones_inlay.png
press GemInlayFrame/return
wait 0.5
press GemMenuFrame/GemStove
wait 1
picture /tmp/stones_stove.png
press GemStoveFrame/return
wait 0.5
picture /tmp/stones_menu.png
