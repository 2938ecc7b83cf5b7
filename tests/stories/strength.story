# How strong the hero is, and each of his pets.
game
open SubordinateInfoFrame
wait 0.5
press "SubordinateInfoFrame/Marble Lion"
press SubordinateInfoFrame/strength_btn
sent C2G_MAGIC_STONE_INSTRUCT {}
wait 1
text PetForceEvaluateFrame/role/own1 "27.5"
text PetForceEvaluateFrame/role/own_total "152.5"
text PetForceEvaluateFrame/pet/own1 "33.0"

# Rooms that have grown count at once.
server G2C_MAGIC_STONE_INSTRUCT {"allLevel": [20, 20, 20, 20]}
text PetForceEvaluateFrame/role/own1 "100.0"

press "PetForceEvaluateFrame/pets/Oak Stag"
text PetForceEvaluateFrame/pet/own1 "34.0"
# and stays in view when the hero rises
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "1"}]}
text PetForceEvaluateFrame/pet/own1 "34.0"

press PetForceEvaluateFrame/role/rules
wait 0.5
shown BossExplainFrame
press BossExplainFrame/close_btn
wait 0.5
press PetForceEvaluateFrame/close_btn
wait 0.5
hidden PetForceEvaluateFrame
shown SubordinateInfoFrame
