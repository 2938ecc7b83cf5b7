# A pet without a mask has one forged, and puts it on. The forge leads back to the pet.
hero level 49
game
press MainMenuFrame/pet_btn
wait 0.5
press "SubordinateInfoFrame/Dusk Knight"
press SubordinateInfoFrame/card_btn
wait 0.5
press AbilityInfoFrame/gear1
wait 0.5
press ChangeEquipmentFrame/forge_btn
wait 0.8
press "AccessoriesMakeFrame/Storm Mask/make_btn"
wait 0.5
press EquipmakehintFrame/make_btn
wait 0.3
wait 3
hidden EquipmakehintFrame
press AccessoriesMakeFrame/return
wait 0.5
text "ChangeEquipmentFrame/Storm Mask/btn" CHANGE_EQUIP_OFF
