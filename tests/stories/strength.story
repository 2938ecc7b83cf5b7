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
# what is as high as it goes leads nowhere, and says why
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "33"}]}
server G2C_PETS {"pets": [{"entry": 138, "experience": 9000}]}
press "PetForceEvaluateFrame/pets/Marble Lion"
grey PetForceEvaluateFrame/pet/way1
press PetForceEvaluateFrame/pet/way1
tip PET_FULL
shown PetForceEvaluateFrame

press PetForceEvaluateFrame/role/rules
wait 0.5
shown BossExplainFrame
press BossExplainFrame/close_btn
wait 0.5
# a number leads to where it can be raised, and back
press PetForceEvaluateFrame/role/way3
tip FORCE_EVALUATE_ALONE
press PetForceEvaluateFrame/role/way6
wait 1
shown FairyListFrame
hidden PetForceEvaluateFrame
press FairyListFrame/return
wait 1
press PetForceEvaluateFrame/pet/way2
wait 1
shown BreakThroughFrame
press BreakThroughFrame/close_btn
wait 1
press PetForceEvaluateFrame/close_btn
wait 0.5
hidden PetForceEvaluateFrame
shown SubordinateInfoFrame
