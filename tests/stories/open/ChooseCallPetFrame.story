game
open ItemBeiBaoFrame
press ItemBeiBaoFrame/menu2
wait 1.5
press "ItemBeiBaoFrame/Chest of choice/use_btn"
wait 0.5
press "ChooseCallPetFrame/Dusk Armour/pet_image"
wait 1
back
wait 0.5
# the longest text is that of a thing that is needed no more
server G2C_FAIRY_SKILL_LEVEL_UP_DATA {"skills": {"holeCount": 5, "fairySkillLevel": [{"skillId": 7011, "level": 3}, {"skillId": 7021, "level": 3}, {"skillId": 7031, "level": 3}, {"skillId": 7041, "level": 3}, {"skillId": 7051, "level": 3}, {"skillId": 7061, "level": 3}, {"skillId": 7071, "level": 3}, {"skillId": 7081, "level": 3}, {"skillId": 7091, "level": 3}, {"skillId": 7101, "level": 3}, {"skillId": 7111, "level": 3}, {"skillId": 7121, "level": 3}]}}
server G2C_ITEMS {"changed": [{"id": 999, "entry": 40138, "count": 1}]}
press "ItemBeiBaoFrame/Spirit chest/use_btn"
wait 0.5
press "ChooseCallPetFrame/Page of spirit lore/pet_image"
wait 1
