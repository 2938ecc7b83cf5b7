# Magic stones are fed: one by one, or with all that there is.
item 64201 3
item 64202 2
hero level 40
passed 1051
game
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu5
wait 0.5
press "ItemBeiBaoFrame/Glow moss"
wait 0.5
press ItemHintFrame/action1
wait 0.5
text GemPowerFrame/power "Energy: 0"
grey GemPowerFrame/startAdd_btn
press GemPowerFrame/item1
wait 0.8
press "GemAddPowerFrame/Glow moss/choice_btn"
press "GemAddPowerFrame/Star amber/choice_btn"
press "GemAddPowerFrame/Glow moss/choice_btn"
press GemAddPowerFrame/Sure_btn
wait 0.5
text GemPowerFrame/ItemWnd_tips "Energy in it: 100"
# what has been chosen on the way back is forgotten
press GemPowerFrame/item2
wait 0.8
press "GemAddPowerFrame/Star amber/choice_btn"
press GemAddPowerFrame/return
wait 0.5
text GemPowerFrame/ItemWnd_tips "Energy in it: 100"
press GemPowerFrame/QuiteAdd_btn
text GemPowerFrame/ItemWnd_tips "Energy in it: 130"
press GemPowerFrame/item1
text GemPowerFrame/ItemWnd_tips "Energy in it: 30"
press GemPowerFrame/startAdd_btn
wait 0.3
text GemPowerFrame/power "Energy: 30"
grey GemPowerFrame/startAdd_btn
press GemPowerFrame/QuiteAdd_btn
press GemPowerFrame/startAdd_btn
wait 0.3
grey GemPowerFrame/QuiteAdd_btn
press GemPowerFrame/QuiteAdd_btn
tip ONE_KEY_ADD_TIPS
# rooms of the highest level need none
server G2C_ITEMS {"changed": [{"id": 99, "entry": 64201, "count": 1}]}
press GemPowerFrame/QuiteAdd_btn
ready GemPowerFrame/startAdd_btn
server G2C_MAGIC_STONE_INSTRUCT {"allLevel": [20, 20, 20, 20]}
wait 0.3
grey GemPowerFrame/startAdd_btn
press GemPowerFrame/startAdd_btn
tip GEM_ROOMS_FULL
