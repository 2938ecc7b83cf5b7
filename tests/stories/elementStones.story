# Element stones are fed, raised, set into a legend weapon and taken out of it, and dismantled.
hero level 85
item 3003 1
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_14
wait 0.5
sent C2G_ITEM_ELEMENT_STONE_INFO {}
press ElemGemMenuFrame/upgrade_btn
wait 0.5
# the best first; one that is as good as it gets cannot be raised
text ElemGemAttributeFrame/row1/name "Lv.10 Earth stone of might"
grey ElemGemAttributeFrame/row1/xilian_btn
text ElemGemAttributeFrame/count_label "3/90"
press ElemGemAttributeFrame/row1/image
wait 0.5
press ElemGemInfoFrame/sure
wait 0.5
press ElemGemAttributeFrame/menu2
text ElemGemAttributeFrame/row3/name "Lv.3 Water stone of life"
press ElemGemAttributeFrame/row3/xilian_btn
wait 0.5
grey ElemGemFosterFrame/start_btn
press ElemGemFosterFrame/start_btn
tip ELEM_GEM_TXT36
press ElemGemFosterFrame/packeditem1
text ElemGemFosterFrame/packeditem1/count "29"
press ElemGemFosterFrame/pickeditem1
text ElemGemFosterFrame/packeditem1/count "30"
press ElemGemFosterFrame/quickAdd_btn
text ElemGemFosterFrame/packeditem1/count "20"
press ElemGemFosterFrame/start_btn
question ELEM_GEM_TXT42
press ConfirmFrame/ok
wait 0.5
text ElemGemFosterFrame/elem_jinyan "XP:100/240"
# what fills it leads on to the next level, and back to the food
press ElemGemFosterFrame/quickAdd_btn
press ElemGemFosterFrame/start_btn
press ConfirmFrame/ok
wait 0.5
press ElemGemFosterFrame/quickAdd_btn
press ElemGemFosterFrame/start_btn
press ConfirmFrame/ok
wait 0.5
hidden ElemGemFosterFrame
text ElemGemUpgradeFrame/level1 "Lv.4"
press ElemGemUpgradeFrame/start_btn
wait 0.5
hidden ElemGemUpgradeFrame
text ElemGemFosterFrame/elem_name "Lv.4 Water stone of life"
text ElemGemFosterFrame/elem_jinyan "XP:60/320"
press ElemGemFosterFrame/return
wait 0.5
press ElemGemAttributeFrame/return
wait 0.5
# a weapon and a stone
press ElemGemMenuFrame/beset_btn
wait 0.5
press ElemGemBesetFrame/start_btn
tip ELEM_GEM_TXT38
press ElemGemBesetFrame/stone
wait 0.5
press ElemGemAttributeFrame/row2/xilian_btn
wait 0.5
# without a weapon it takes nothing yet
hidden ElemGemBesetFrame/cost
grey ElemGemBesetFrame/start_btn
press ElemGemBesetFrame/weapon
wait 0.5
press "ElemGemSelectHallowFrame/Comet Sword/choose"
wait 0.5
shown ElemGemBesetFrame/inlaid_none
press ElemGemBesetFrame/start_btn
wait 0.5
text ElemGemBesetFrame/inlaid_name "Lv.7 Earth stone of life"
text ElemGemBesetFrame/stone_name ELEM_GEM_TXT21
press ElemGemBesetFrame/return
wait 0.5
# what is set cannot be dismantled until it is taken out
press ElemGemMenuFrame/resolve
wait 0.5
text ElemGemResolveFrame/count_label "2/90"
grey ElemGemResolveFrame/split_btn
press ElemGemResolveFrame/row1/tick
press ElemGemResolveFrame/split_btn
wait 0.3
text ElemGemResolveRetrunFrame/refund "Legend powder   X100#brPromotion crystal   X37#br"
press ElemGemResolveRetrunFrame/sure_btn
wait 0.5
text ElemGemResolveFrame/count_label "1/90"
press ElemGemResolveFrame/return
wait 0.5
press ElemGemMenuFrame/upgrade_btn
wait 0.5
text ElemGemAttributeFrame/row1/inlay ELEM_GEM_TXT34
press ElemGemAttributeFrame/row1/xilian_btn
wait 0.5
text ElemGemAttributeFrame/row1/inlay ""
