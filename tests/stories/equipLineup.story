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
