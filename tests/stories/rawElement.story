# A hero without an element stone is led to where there are some, and finds one in what he gets there.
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
press ElemGemAttributeFrame/more_btn
wait 0.5
text FunTipsFrame/name "Raw element"
press "FunTipsFrame/Black market/go_btn"
wait 1
shown BlackMarketFrame
back
wait 0.5
# he has some already, and uses one where he is
press ElemGemAttributeFrame/more_btn
wait 0.5
press "FunTipsFrame/Your bag/go_btn"
wait 0.5
press DealItemFrame/sure_btn
wait 0.5
tip RESULT_ELEMENT_STONES 1
shown ElemGemAttributeFrame
