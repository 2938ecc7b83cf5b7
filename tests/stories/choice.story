# One of the things in a chest, and pages that make a book.
game
open ItemBeiBaoFrame
press ItemBeiBaoFrame/menu2
wait 1
drag ItemBeiBaoFrame/daoju_wnd/row4/image ItemBeiBaoFrame/daoju_wnd/row3/image
wait 1
press ItemBeiBaoFrame/daoju_wnd/row6/use_btn
wait 0.4
press ChooseCallPetFrame/call_btn
tip CHOOSE_CALL_PET_CONTENT5
press ChooseCallPetFrame/scroll/content/row2/pet_image
text ChooseCallPetFrame/call_pet_name "Dusk Armour"
press ChooseCallPetFrame/call_btn
press ConfirmFrame/ok
sent C2G_ITEM_USE_CHOICE_ITEM {"chooseItemEntry": 1104, "chooseItemCount": 1}
wait 0.5
hidden ChooseCallPetFrame
press ItemBeiBaoFrame/daoju_wnd/row7/compose_btn
wait 0.3
text DealItemFrame/choose_num "2/2"
press DealItemFrame/sure_btn
sent C2G_ITEM_USE {"count": 10}
