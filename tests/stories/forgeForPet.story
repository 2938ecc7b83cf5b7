# A pet has its armour forged, and puts it on. The forge leads back to the pet.
hero level 49
game
press MainMenuFrame/pet_btn
wait 0.5
press "SubordinateInfoFrame/Dusk Knight"
press SubordinateInfoFrame/card_btn
wait 0.5
press AbilityInfoFrame/gear3
wait 0.5
press ChangeEquipmentFrame/forge_btn
wait 0.8
press ArmorMakeFrame/row1/make_btn
wait 0.5
press EquipmakehintFrame/make_btn
wait 3
sent C2G_PET_SET_EQUIP {}
hidden EquipmakehintFrame
press ArmorMakeFrame/return
wait 0.5
text ChangeEquipmentFrame/row1/btn CHANGE_EQUIP_OFF
press ChangeEquipmentFrame/resonance_btn
wait 0.5
press PetInfo_EquipResonanceFrame/return
wait 0.5
shown ChangeEquipmentFrame
