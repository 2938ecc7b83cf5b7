# The better nectar is fed from the bag, one or several bottles, for the spirit that goes with the hero; the other one at
# the spirit's own window.
item 40126 4
game
press MainMenuFrame/beibao_btn
wait 1
press ItemBeiBaoFrame/menu2
wait 1
shown "ItemBeiBaoFrame/Moon nectar/batch_btn/btnTips"
press "ItemBeiBaoFrame/Moon nectar/use_btn"
question ITEM_USE_TIPS "Moon nectar"
sent nothing
press ConfirmFrame/ok
sent C2G_ITEM_USE {"count": 1}
wait 0.5
text "ItemBeiBaoFrame/Moon nectar/shuliang" "x3"
press "ItemBeiBaoFrame/Moon nectar/batch_btn"
wait 0.3
press DealItemFrame/next_btn
press DealItemFrame/sure_btn
sent C2G_ITEM_USE {"count": 2}
wait 0.5
text "ItemBeiBaoFrame/Moon nectar/shuliang" "x1"
tip "Your spirit has reached level 38!"
swipe 300 700 300 250
wait 1
swipe 300 600 300 400
wait 1
grey "ItemBeiBaoFrame/Star nectar/use_btn"
