# The pet leaves while its new gear is chosen: nobody wears it.
hero level 70
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/gear_btn
press "GemPetArrayFrame/Ash Fox/equip_wuQi"
wait 0.5
server G2C_PETS {"pets": []}
press "ChangeEquipmentFrame/Sun Sword/btn"
wait 0.5
sent nothing
hidden ChangeEquipmentFrame
