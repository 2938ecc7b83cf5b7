# Before a fight one touch gives the best of the bag to all who fight, each in turn.
passed 1012
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/gear_btn
wait 0.5
text "GemPetArrayFrame/Ash Fox/hint2" PET_EQUIPMENT_TIPS2
text "GemPetArrayFrame/Opal Serpent/hint2" PET_EQUIPMENT_TIPS2
press GemPetArrayFrame/all_btn
sent C2G_EQUIP_ALL_EQUIPS_ON {}
wait 2
text "GemPetArrayFrame/Ash Fox/hint2" ""
text "GemPetArrayFrame/Opal Serpent/hint2" ""
# nobody is left who could wear something better
hidden GemPetArrayFrame/all_btn
press "GemPetArrayFrame/Ash Fox/auto_no"
wait 0.3
shown GemPetArrayFrame/all_btn
# A piece that the server does not give holds up nobody, and whoever has taken his gear off stays so.
game
server G2C_ITEMS {"changed": [{"id": 990001, "entry": 1101, "equip_quality": 1, "enhance_level": 1, "attributes": [{"key": 1, "value": 500}]}]}
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/gear_btn
wait 0.5
press GemPetArrayFrame/all_btn
sent C2G_EQUIP_ALL_EQUIPS_ON {}
wait 2
text "GemPetArrayFrame/Ash Fox/hint2" ""
text "GemPetArrayFrame/Opal Serpent/hint2" ""
press "GemPetArrayFrame/Ash Fox/auto_no"
sent C2G_EQUIP_ALL_EQUIPS_OFF {}
wait 1
text "GemPetArrayFrame/Ash Fox/hint2" PET_EQUIPMENT_TIPS2
press GemPetArrayFrame/all_btn
sent C2G_EQUIP_ALL_EQUIPS_ON {}
wait 2
text "GemPetArrayFrame/Ash Fox/hint2" ""
