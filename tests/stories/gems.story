# Gems go into the sockets of a piece and out again, and three of them become a better one.
hero level 70
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_7
wait 1
press EquipChangeAttributeFrame/menu3
wait 1
press "EquipChangeAttributeFrame/Aurora Armour/work_btn"
wait 0.5
press EquipAddGemFrame/preview
wait 0.5
press GemGongMingPreviewFrame/sure
wait 0.5
text EquipAddGemFrame/sockets "Sockets: 7"
grey EquipAddGemFrame/off_btn
text EquipAddGemFrame/row1/title "Sapphire"
press EquipAddGemFrame/row2/gem1
question ADD_GEM_CONFIRM 20
press ConfirmFrame/ok
wait 0.5
text EquipAddGemFrame/set1 "Lv.1"
# the socket that is still chosen takes no second one like it
press EquipAddGemFrame/row2/gem1
question DISMOUNT_GEM_TIPS 20
press ConfirmFrame/ok
wait 0.5
tip RESULT_GEM_SAME
text EquipAddGemFrame/set1 "Lv.1"
# a closed socket tells what it waits for; the last one takes hearts alone
press EquipAddGemFrame/pos5
question "This socket opens when the piece has been promoted."
press ConfirmFrame/ok
wait 0.5
press EquipAddGemFrame/pos7
text EquipAddGemFrame/row1/title "War heart"
grey EquipAddGemFrame/off_btn
press EquipAddGemFrame/off_btn
tip THE_POS_IS_EMPTY
press EquipAddGemFrame/row2/gem1
press ConfirmFrame/ok
wait 0.5
hidden EquipAddGemFrame/empty
# without diamonds a gem stays where it is
server G2C_HERO_INFO {"changed": [{"name": "gold", "value": "30"}]}
press EquipAddGemFrame/off_all_btn
question DISMOUNT_GEM_TIPS 20
press ConfirmFrame/ok
tip DO_NOT_HAVE_ENOUGH_GOLD
sent nothing
wait 0.5
shown PayFrame
press PayFrame/return
wait 0.5
server G2C_HERO_INFO {"changed": [{"name": "gold", "value": "90"}]}
press EquipAddGemFrame/off_all_btn
press ConfirmFrame/ok
wait 0.5
text EquipAddGemFrame/set1 ""
grey EquipAddGemFrame/off_all_btn
press EquipAddGemFrame/return
wait 0.5
press EquipChangeAttributeFrame/return
wait 0.5
# three become one
press EquipMakeFrame/btn_parent_8
wait 1
# quick taps on an arrow all count
tap 624 162
tap 624 162
wait 1
place GemComposeFrame/kind3 49 134
press GemComposeFrame/left
press GemComposeFrame/left
wait 1
text GemComposeFrame/count1 CAMPAIGN_EXCITE_ITEM_NUM 12
text GemComposeFrame/levels_text "Lv.1==>Lv.2"
press GemComposeFrame/one_btn
wait 0.5
text GemComposeFrame/count1 CAMPAIGN_EXCITE_ITEM_NUM 9
text GemComposeFrame/count2 CAMPAIGN_EXCITE_ITEM_NUM 1
press GemComposeFrame/all_btn
press ConfirmFrame/ok
wait 0.5
text GemComposeFrame/count1 NONE
text GemComposeFrame/count2 CAMPAIGN_EXCITE_ITEM_NUM 4
press GemComposeFrame/one_btn
tip MATERIAL_NOT_ENOUGH
shown FunTipsFrame
wait 0.5
press FunTipsFrame/close_btn
wait 0.5
press GemComposeFrame/kind2
text GemComposeFrame/count1 CAMPAIGN_EXCITE_ITEM_NUM 6
# better gems are made here alone, so too few of them lead nowhere
ready GemComposeFrame/one_btn
press GemComposeFrame/level2
grey GemComposeFrame/one_btn
press GemComposeFrame/all_btn
tip MATERIAL_NOT_ENOUGH
hidden FunTipsFrame
# before he pays for coins he reads what else is short
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "1"}]}
press GemComposeFrame/level3
press GemComposeFrame/one_btn
wait 0.5
text FunTipsFrame/besides "Also missing: Garnet 3 x3"
press FunTipsFrame/close_btn
wait 0.5
press GemComposeFrame/level10
shown GemComposeFrame/highest
grey GemComposeFrame/one_btn
grey GemComposeFrame/all_btn
# a battle later the kind is still chosen, and its first level
fight 1013
wait 2
fought
wait 2
text GemComposeFrame/count1 CAMPAIGN_EXCITE_ITEM_NUM 6
text GemComposeFrame/levels_text "Lv.1==>Lv.2"
press GemComposeFrame/return
wait 0.5
shown EquipMakeFrame
