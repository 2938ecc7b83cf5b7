# The bag and the gems begin below the workshop's heading, and come up over it from the menu. Only the front one has a heading.
game
press MainMenuFrame/equip_make_btn
wait 0.5
shown EquipMakeFrame/title
press EquipMakeFrame/btn_parent_8
wait 0.5
hidden EquipMakeFrame/title
press MainMenuFrame/beibao_btn
wait 0.5
shown ItemBeiBaoFrame/title
hidden GemComposeFrame/title
# also when a battle has brought all of them back
fight 1001
fought
wait 1
hidden EquipMakeFrame/title
back
wait 0.5
shown GemComposeFrame/title
# the workshop itself can be called to the front
press MainMenuFrame/equip_make_btn
wait 0.5
shown EquipMakeFrame/title
hidden GemComposeFrame/title
