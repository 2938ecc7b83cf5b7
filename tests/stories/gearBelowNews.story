# News cross the top of the screen for half a minute. The tabs of the pets' gear stand below them, and the way to all pets
# makes room.
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/gear_btn
wait 0.5
place GemPetArrayFrame/menu 20 66
open GemInlayFrame
wait 1
place GemInlayFrame/all_btn 566 10
notice HOMEPAGE_LAVEL10
wait 1
place GemInlayFrame/all_btn 566 68
