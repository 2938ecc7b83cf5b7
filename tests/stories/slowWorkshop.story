# The server answers late, and whoever taps on in the workshop neither pays twice nor throws away what he has not seen.
hero level 70
passed 1096
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_10
wait 1
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
press EquipPromoteFrame/promote_btn
wait 0.5
press EquipPromoteFrame/keep_btn
wait 0.5
press EquipPromoteFrame/promote_btn
wait 0.5
slow 1
press EquipPromoteFrame/onekey_btn
wait 0.5
press OneKeyPromoteFrame/red
press OneKeyPromoteFrame/turn
wait 0.7
press EquipPromoteFrame/cancel_btn
sent nothing
tip OPERATION_TOO_BUSY_TRY_LATER
wait 2
shown EquipPromoteFrame/cancel_btn
slow 0.5
# who taps on until it is kept does not pay for the next one
tap 320 890
sent C2G_EQUIP_PROMATE_CHOOSE {}
wait 0.7
tap 320 890
wait 0.7
shown EquipPromoteFrame/promote_btn
tap 320 890
sent nothing
wait 1
press EquipPromoteFrame/return
wait 0.5
press EquipChangeAttributeFrame/return
wait 0.5

# what cannot get better is not cast again
press EquipMakeFrame/btn_parent_3
wait 1
press EquipChangeAttributeFrame/menu3
wait 1
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
slow 1
press EquipResetAttributeFrame/max_btn
wait 0.5
press EquipResetAttributeFrame/reset_btn
wait 3
shown EquipResetAttributeFrame/return
text EquipResetAttributeFrame/base_value1 "Defence+852 (max. 852)"
press EquipResetAttributeFrame/return
wait 0.5
press EquipChangeAttributeFrame/return
wait 0.5

# a gem is not taken out again for the one that is asked for once more
press EquipMakeFrame/btn_parent_7
wait 1
press EquipChangeAttributeFrame/menu3
wait 1
press "EquipChangeAttributeFrame/Aurora Armour/work_btn"
wait 0.5
press EquipAddGemFrame/row2/gem1
press ConfirmFrame/ok
wait 0.7
press EquipAddGemFrame/row2/gem1
tip OPERATION_TOO_BUSY_TRY_LATER
wait 2
press EquipAddGemFrame/row2/gem1
press ConfirmFrame/ok
wait 2
tip RESULT_GEM_SAME
