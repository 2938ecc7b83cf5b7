# Goods are used, refused and used in a batch, and the hero gets another name; the list stays where it is.
hero level 20
game
press MainMenuFrame/beibao_btn
wait 1
press ItemBeiBaoFrame/menu2
wait 1
drag "ItemBeiBaoFrame/Fox charm/image" "ItemBeiBaoFrame/Torn page/image"
wait 1
press "ItemBeiBaoFrame/Stamina potion/use_btn"
question ITEM_USE_TIPS "Stamina potion"
press ConfirmFrame/cancel
sent nothing
press "ItemBeiBaoFrame/Stamina potion/use_btn"
press ConfirmFrame/ok
sent C2G_ITEM_USE {"count": 1}
wait 0.3
tip "You used Stamina potion."
text MainTopFrame/power "120"
text "ItemBeiBaoFrame/Stamina potion/shuliang" "x7"
# what the realm refuses stays in the bag
hero level 0
press "ItemBeiBaoFrame/Stamina potion/use_btn"
press ConfirmFrame/ok
wait 0.3
tip "Your hero needs level 1 for this."
text "ItemBeiBaoFrame/Stamina potion/shuliang" "x7"
hero level 20
# many at once
swipe 300 300 300 700
wait 1
press "ItemBeiBaoFrame/Purse of coins/batch_btn"
wait 0.3
press DealItemFrame/next_btn
press DealItemFrame/next_btn
press DealItemFrame/sure_btn
sent C2G_ITEM_USE {"count": 3}
wait 0.3
text MainTopFrame/store_cash "265000"
# a new name: too short, digits alone, a bad word, somebody else's, and a good one
drag "ItemBeiBaoFrame/Fox charm/image" "ItemBeiBaoFrame/Torn page/image"
wait 1
press "ItemBeiBaoFrame/Letter of a new name/use_btn"
shown ChangeNameFrame
press ChangeNameFrame/sure_btn
question LOGIN_NAME_CFM1
press ConfirmFrame/ok
type ChangeNameFrame/new_name "123"
press ChangeNameFrame/sure_btn
question LOGIN_NAME_CFM2
press ConfirmFrame/ok
type ChangeNameFrame/new_name "Idiot"
press ChangeNameFrame/sure_btn
question LOGIN_NAME_CFM4
press ConfirmFrame/ok
type ChangeNameFrame/new_name "Alder"
press ChangeNameFrame/sure_btn
wait 0.3
tip RESULT_NAME_TAKEN
text MainMenuTopHeadFrame/name "Rowan"
# a battle comes between: the window with the letter comes back
fight 1049
wait 3
fought
wait 2
type ChangeNameFrame/new_name "Robin"
press ChangeNameFrame/sure_btn
sent C2G_ROLE_CHANGE_NAME {"newName": "Robin"}
wait 0.3
hidden ChangeNameFrame
text MainMenuTopHeadFrame/name "Robin"
# what serves something else cannot be used here
server G2C_ITEMS {"all": true, "changed": [{"id": 9, "entry": 40298, "count": 2}]}
press ItemBeiBaoFrame/menu2
wait 1
grey ItemBeiBaoFrame/Snowflake/use_btn
