# A hero without an element stone is told where there are some, and finds one in what lies in his bag.
newcomer
type LoginRoleSpecFrame/name "Wren"
press LoginRoleSpecFrame/create
wait 0.2
hero level 85
item 64301 2
press LoginRoleListFrame/enter
wait 0.5
# its red dot is gone once he has looked
shown MainMenuFrame/beibao_btn/btnTips
press MainMenuFrame/beibao_btn
wait 0.6
press ItemBeiBaoFrame/menu2
wait 0.3
press ItemBeiBaoFrame/return
wait 0.6
hidden MainMenuFrame/beibao_btn/btnTips
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_14
wait 0.5
press ElemGemMenuFrame/upgrade_btn
wait 0.5
text ElemGemAttributeFrame/count_label "0/90"
press ElemGemAttributeFrame/return
wait 0.5
press ElemGemMenuFrame/return
wait 0.5
press EquipMakeFrame/return
wait 1
press MainMenuFrame/beibao_btn
wait 0.6
press ItemBeiBaoFrame/menu2
wait 0.3
press "ItemBeiBaoFrame/Raw element/use_btn"
press ConfirmFrame/ok
wait 0.5
tip RESULT_ELEMENT_STONES 1
