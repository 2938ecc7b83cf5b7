# One of the things in a chest, then of five at once; pages make a book, and splinters make stones.
game
press MainMenuFrame/beibao_btn
wait 0.3
press ItemBeiBaoFrame/menu2
wait 1
press "ItemBeiBaoFrame/Chest of choice/use_btn"
wait 0.4
grey ChooseCallPetFrame/call_btn
press ChooseCallPetFrame/call_btn
tip CHOOSE_CALL_PET_CONTENT5
press "ChooseCallPetFrame/Dusk Armour/pet_image"
ready ChooseCallPetFrame/call_btn
text ChooseCallPetFrame/call_pet_name "Dusk Armour"
press ChooseCallPetFrame/call_btn
press ConfirmFrame/ok
sent C2G_ITEM_USE_CHOICE_ITEM {"chooseItemEntry": 1104, "chooseItemCount": 1}
wait 0.5
tip ITEM_GAIN_TIPS "Dusk Armour" 1
hidden ChooseCallPetFrame
text "ItemBeiBaoFrame/Chest of choice/shuliang" "x7"
press "ItemBeiBaoFrame/Chest of choice/batch_btn"
wait 0.3
press DealItemFrame/next_btn
press DealItemFrame/sure_btn
wait 0.5
text ChooseCallPetFrame/call_pet_name CHOOSE_CALL_PET_CONTENT4
press "ChooseCallPetFrame/Dusk Sword/pet_image"
press ChooseCallPetFrame/call_btn
question "Take 2 x Dusk Sword?#brAttack +48#brNeeds level:40"
press ConfirmFrame/ok
sent C2G_ITEM_USE_CHOICE_ITEM {"chooseItemEntry": 1004, "chooseItemCount": 2}
wait 0.5
press "ItemBeiBaoFrame/Torn page/compose_btn"
wait 0.3
text DealItemFrame/choose_num "2"
press DealItemFrame/sure_btn
sent C2G_ITEM_USE {"count": 10}
wait 0.5
drag "ItemBeiBaoFrame/Fox charm/image" "ItemBeiBaoFrame/Chest of choice/image"
wait 1
press "ItemBeiBaoFrame/Star splinter/compose_btn"
wait 0.3
press DealItemFrame/sure_btn
sent C2G_ITEM_USE_EX {"itemUseCount": 60, "itemUseType": 1}
wait 0.5
text "ItemBeiBaoFrame/Star splinter/shuliang" "x5"
grey "ItemBeiBaoFrame/Star splinter/compose_btn"
press "ItemBeiBaoFrame/Star splinter/compose_btn"
tip HECHENGSHULIANG 20
press "ItemBeiBaoFrame/Star splinter/use_btn"
press ConfirmFrame/ok
sent C2G_ITEM_USE_EX {"itemUseCount": 1, "itemUseType": 2}
