# The lineup's pets put on the best of the bag at one touch, and change a piece.
hero level 70
game
press MainMenuFrame/embattle_btn
wait 0.5
text EmbattleFrame/power "17342"
press EmbattleFrame/gear_btn
text "GemPetArrayFrame/Ash Fox/hint2" PET_EQUIPMENT_TIPS2
grey "GemPetArrayFrame/Ash Fox/auto_no"
press "GemPetArrayFrame/Ash Fox/auto_no"
sent nothing
hidden TagTips1
press "GemPetArrayFrame/Ash Fox/auto_use"
sent C2G_EQUIP_ALL_EQUIPS_ON {"petUID": 101}
wait 0.3
text "GemPetArrayFrame/Ash Fox/hint2" ""
# which shows in the lineup's strength
wait 1
text EmbattleFrame/power "18474"
# the best pieces are gone now: the next pet wears the second best
press "GemPetArrayFrame/Kite Dancer/auto_use"
wait 0.3
press "GemPetArrayFrame/Kite Dancer/equip_wuQi"
wait 0.5
text ChangeEquipmentFrame/row1/name "Dusk Sword"
press "ChangeEquipmentFrame/Dusk Sword/btn"
sent C2G_PET_EQUIP_OFF {}
wait 0.3
text "ChangeEquipmentFrame/Dusk Sword/btn" ITEM_HINT_WEAR
press "ChangeEquipmentFrame/Green Sword/btn"
wait 0.3
text ChangeEquipmentFrame/row1/name "Green Sword"
press ChangeEquipmentFrame/return
wait 0.5
text "GemPetArrayFrame/Kite Dancer/hint2" PET_EQUIPMENT_TIPS4
ready "GemPetArrayFrame/Ash Fox/auto_no"
press "GemPetArrayFrame/Ash Fox/auto_no"
wait 0.3
text "GemPetArrayFrame/Ash Fox/hint2" PET_EQUIPMENT_TIPS2
grey GemPetArrayFrame/gem
press GemPetArrayFrame/gem
tip OPEN_FAST_EQUIP_GEM
# later the stones' slots show, and from which bond on they open
server G2C_CAMPAIGN_PASSED {"stages": [1008, 1051]}
press GemPetArrayFrame/gem
ready GemPetArrayFrame/gem
text "GemPetArrayFrame/Ash Fox/hint1" ""
text "GemPetArrayFrame/Ash Fox/hint2" GEN_TIPS29 1
# a young hero's pets get what the hero may use
press GemPetArrayFrame/equip
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "25"}]}
press "GemPetArrayFrame/Ash Fox/equip_wuQi"
wait 0.5
grey "ChangeEquipmentFrame/Sun Sword/btn"
press "ChangeEquipmentFrame/Sun Sword/btn"
sent nothing
tip RESULT_ITEM_LEVEL 50
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "50"}]}
ready "ChangeEquipmentFrame/Sun Sword/btn"
press ChangeEquipmentFrame/return
wait 0.5
# and nothing is said where there is nothing better
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "1"}]}
press "GemPetArrayFrame/Ash Fox/auto_use"
wait 0.5
press "GemPetArrayFrame/Ash Fox/auto_use"
sent nothing
