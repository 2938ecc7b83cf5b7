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
press "ArmorMakeFrame/Storm Armour/make_btn"
wait 0.5
press EquipmakehintFrame/make_btn
wait 3
sent C2G_PET_SET_EQUIP {}
hidden EquipmakehintFrame
# when material has to be bought first, the piece is for the bag
press "ArmorMakeFrame/Storm Armour/make_btn"
wait 0.5
press EquipmakehintFrame/item3
wait 0.5
press FunTipsFrame/Market/go_btn
wait 1
press "GoodBuyFrame/Moon silver/item_buy"
wait 0.3
press DealItemFrame/next_btn
press DealItemFrame/sure_btn
wait 0.5
press GoodBuyFrame/return
wait 1
press EquipmakehintFrame/make_btn
wait 3
sent C2G_ITEM_EQUIP_MAKE {}
hidden EquipmakehintFrame
press ArmorMakeFrame/return
wait 0.5
hidden ChangeEquipmentFrame
