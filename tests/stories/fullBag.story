# Hundreds of pieces reach the client, though one packet cannot carry them.
item 3003 700
game
server G2C_CAMPAIGN_PASSED {"stages": [1054]}
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_1
wait 1
press EquipChangeAttributeFrame/menu3
wait 1
text EquipChangeAttributeFrame/count_label "707/9999"
