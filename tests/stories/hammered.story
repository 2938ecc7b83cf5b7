# Whoever taps on and on pays once, throws nothing away that he has not seen, and is never shut out.
hero level 60
passed 1096
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_2
wait 1
press EquipChangeAttributeFrame/menu3
wait 1
press EquipChangeAttributeFrame/row1/work_btn
wait 1
tap 260 890
sent C2G_EQUIP_XI_LIAN {}
wait 0.15
tap 260 890
wait 0.15
tap 260 890
wait 0.15
tap 260 890
wait 0.15
tap 260 890
wait 0.15
tap 260 890
sent nothing
tip TAPPED_IN_HASTE
shown EquipChangeAttributeChoiceFrame/tihuan_cancle_btn
# now he has looked
wait 0.6
tap 260 890
sent C2G_EQUIP_XI_LIAN_CANCEL {}
wait 0.4
tap 260 890
sent nothing
wait 1
shown EquipChangeAttributeChoiceFrame/xilian_btn
press EquipChangeAttributeChoiceFrame/return
wait 0.5
press EquipChangeAttributeFrame/return
wait 0.5
press EquipMakeFrame/return
wait 0.5

# "Close" comes up where he hurries the result on
fight 1001
wait 1
peace
wait 0.7
tap 320 900
wait 0.3
tap 320 900
wait 0.3
tap 320 900
wait 0.3
tap 320 900
wait 0.3
tap 320 900
wait 0.3
tap 320 900
wait 0.3
tap 320 900
wait 0.3
tap 320 900
wait 0.3
tap 320 900
wait 0.3
tap 320 900
wait 2
hidden FightPrizeFrame
