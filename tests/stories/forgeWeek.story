# In the week of the forge the client shows and the realm takes half the coins. Its end reaches whoever is at work.
hero level 40
time 1036800
passed 1054
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_1
wait 1
press EquipChangeAttributeFrame/row3/work_btn
wait 0.5
text EquipIntensifyFrame/gold "250000"
text EquipIntensifyFrame/price "1058"
press EquipIntensifyFrame/intensify_btn
wait 0.5
text EquipIntensifyFrame/gold "248942"
time 604800
wait 2
text EquipIntensifyFrame/price "2208"
press EquipIntensifyFrame/intensify_btn
wait 0.5
text EquipIntensifyFrame/gold "246734"
press EquipIntensifyFrame/return
wait 0.5
press EquipChangeAttributeFrame/return
wait 0.5

# a month later it is there again; what was asked in it is not answered after it
time 1814400
wait 2
open FairyListFrame
wait 0.5
press FairyListFrame/exchange
wait 0.5
press MagicEquipExchangeFrame/gold_btn
question UseJingShiExchangeEquip 12
time 604800
wait 2
hidden ConfirmFrame
press MagicEquipExchangeFrame/gold_btn
question UseJingShiExchangeEquip 15
