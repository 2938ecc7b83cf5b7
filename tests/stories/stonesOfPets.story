# A stone in a pet's slot tells what it is worth there, also beside the pet's gear.
hero level 60
passed 1051
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/gear_btn
wait 0.5
press GemPetArrayFrame/gem
wait 0.5
press "GemPetArrayFrame/Ash Fox/inlay"
wait 1
# the fox stands among the other pets
press GemInlayFrame/all_btn
shown GemInlayFrame/grid/row19
press GemInlayFrame/all_btn
press "GemInlayFrame/Thorn stone/use"
wait 0.5
press GemInlayFrame/return
wait 0.7
press "GemPetArrayFrame/Ash Fox/slot1"
wait 0.5
text ItemHintFrame/card/details "Lv.9  Attack +67#brRests in a green slot"
tap 20 940
# so does that of a pet which somebody has shown in a talk
server G2C_CHANNEL_PET {"pet": {"entry": 124, "level": 44, "magicStoneActiveList": [64002, 1]}, "stoneLevels": [13, 7, 4, 2]}
wait 0.5
press PetInfoFrame/stones
wait 0.5
text GemListFrame/slots/itemLevel1 "Lv 13"
press GemListFrame/close_btn
wait 0.3
press PetInfoFrame/close_btn
# whoever has none learns where to get some
server G2C_ITEMS {"changed": [], "all": true}
open GemInlayFrame
wait 1
text GemInlayFrame/none MAGIC_STONE_NONE
