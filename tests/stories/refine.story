# Refining gives gear other words, but for those that are locked. They wait until the player takes or drops them.
# It is a week of the forge, which counts
time 1036800
passed 1096
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_2
wait 1
press EquipChangeAttributeFrame/menu3
wait 1
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
text EquipChangeAttributeChoiceFrame/choice_sx2 "Health(+139)"
text EquipChangeAttributeChoiceFrame/activity "This week: 0"
hold EquipChangeAttributeChoiceFrame/choice_sx_bg2
text RebuildAbilityScopeFrame/title1 "(>17,<=71)"
press RebuildAbilityScopeFrame/close_btn
# a word has to stay free, and the two locks in the bag are enough for all the rest
press EquipChangeAttributeChoiceFrame/choice3
press EquipChangeAttributeChoiceFrame/choice1
press EquipChangeAttributeChoiceFrame/choice2
tip LOCKTOOMUCH
text EquipChangeAttributeChoiceFrame/need_item_wnd2/item_count "2/2"
text EquipChangeAttributeChoiceFrame/xiLianCost "7200   0"
press EquipChangeAttributeChoiceFrame/shengshui_checkBox
press EquipChangeAttributeChoiceFrame/xilian_btn
sent C2G_EQUIP_XI_LIAN {"lockList": [1071, 1075]}
wait 0.5
text EquipChangeAttributeChoiceFrame/activity "This week: 1"
hidden EquipChangeAttributeChoiceFrame/return
hidden EquipChangeAttributeChoiceFrame/xilianjg_value1
text EquipChangeAttributeChoiceFrame/xilianjg_value2 "Health(+281)"
image EquipChangeAttributeChoiceFrame/xilianjg_jiantou2 "shangShen"
press EquipChangeAttributeChoiceFrame/choice1
# a second tap on the decision must not pay for the next refining
twice EquipChangeAttributeChoiceFrame/tihuan_cancle_btn
wait 0.5
shown EquipChangeAttributeChoiceFrame/xilian_btn
text EquipChangeAttributeChoiceFrame/shengshui_image/item_count "3/1"
text EquipChangeAttributeChoiceFrame/choice_sx2 "Health(+139)"
# without locks it takes diamonds
text EquipChangeAttributeChoiceFrame/xiLianCost "7200   40"
press EquipChangeAttributeChoiceFrame/xilian_btn
wait 0.5
text EquipChangeAttributeChoiceFrame/diamond_label "1160"
# thirty of speed are worth more than Health +139
image EquipChangeAttributeChoiceFrame/xilianjg_jiantou2 "shangShen"
press EquipChangeAttributeChoiceFrame/tihuan_btn
question EQUIP_CHANGE_ATTRIBUTE_CFM
press ConfirmFrame/ok
wait 0.5
shown EquipChangeAttributeChoiceFrame/return
text EquipChangeAttributeChoiceFrame/choice_sx1 "Luck(+11)"
text EquipChangeAttributeChoiceFrame/choice_sx2 "Speed(+30)"
text EquipChangeAttributeChoiceFrame/choice_sx3 "Defence(+157)"
# the two locks that stay take diamonds, and every refining takes coins
server G2C_HERO_INFO {"changed": [{"name": "gold", "value": "39"}]}
press EquipChangeAttributeChoiceFrame/xilian_btn
sent nothing
tip DO_NOT_HAVE_ENOUGH_GOLD
shown PayFrame
wait 0.3
press PayFrame/return
wait 0.5
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "7199"}]}
grey EquipChangeAttributeChoiceFrame/xilian_btn
press EquipChangeAttributeChoiceFrame/xilian_btn
sent nothing
tip DO_NOT_HAVE_ENOUGH_MONEY
text EquipChangeAttributeChoiceFrame/xiLianCost "7200   40"
press EquipChangeAttributeChoiceFrame/buygold_btn
wait 0.3
press GlodAndPowerBuyFrame/close_btn
wait 0.3
press EquipChangeAttributeChoiceFrame/return
wait 0.5
text EquipChangeAttributeFrame/row1/name "Aurora Armour"
shown EquipChangeAttributeFrame/row1/refined
# whoever owns nothing but the piece learns where to get the rest
server G2C_ITEMS {"all": true, "changed": [{"id": 9, "entry": 3001, "enhance_level": 12, "equip_build": {"wordTable": [{"slot": 1, "attribute": 1, "value": 4}]}}]}
press EquipChangeAttributeFrame/menu1
wait 1
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
hidden EquipChangeAttributeChoiceFrame/choice2
press EquipChangeAttributeChoiceFrame/choice1
tip LOCKTOOMUCH
grey EquipChangeAttributeChoiceFrame/xilian_btn
press EquipChangeAttributeChoiceFrame/shengshui_checkBox_block
shown FunTipsFrame
wait 0.3
press FunTipsFrame/close_btn
wait 0.3
press EquipChangeAttributeChoiceFrame/need_item_wnd1
shown FunTipsFrame
wait 0.3
press FunTipsFrame/close_btn
wait 0.3
press EquipChangeAttributeChoiceFrame/return
wait 0.5
# a piece without words has nothing to refine
server G2C_ITEMS {"all": true, "changed": [{"id": 9, "entry": 3001}]}
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
shown EquipChangeAttributeChoiceFrame/card
hidden EquipChangeAttributeChoiceFrame/xilian_btn
