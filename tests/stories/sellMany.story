# Many things are sold at once: by their quality, by hand, or all. What a pet wears stays with it, and whoever would sell
# what makes one stronger is asked first.
passed 1060
item 1001 20
item 1003 20
game
press MainMenuFrame/shop_btn
wait 0.5
press DealFrame/sell_btn
wait 1
text "GoodSellFrame/page7/row1/item_level_" "Needs level:60"
press "GoodSellFrame/Dawn Helmet/item_sell_"
wait 0.4
grey DealItemFrame/sure_btn
press DealItemFrame/sure_btn
tip RESULT_MARKET_WORN
wait 0.4
press "GoodSellFrame/Aurora Mask/item_sell_"
wait 0.4
press DealItemFrame/sure_btn
question SELL_RISEN_ONE
press ConfirmFrame/cancel
sent nothing
press DealItemFrame/return
wait 0.4
press GoodSellFrame/batchsell_btn
wait 0.3
shown GoodSellFrame/cancelsell_btn
press GoodSellFrame/menu_q_3
text GoodSellFrame/moneyFrame/gold "Total:   +9240"
press "GoodSellFrame/Aurora Mask/choice_btn"
press GoodSellFrame/menu_q_1
text GoodSellFrame/moneyFrame/gold "Total:   +11340"
press GoodSellFrame/sure_btn
question SELL_RISEN 5
press ConfirmFrame/ok
sent C2G_ITEM_TRADE_BUY {"itemType": 7}
wait 0.3
text GoodSellFrame/purses/store_cash "261340"
shown GoodSellFrame/batchsell_btn

# goods are chosen by hand or all at once; another tab ends it
press GoodSellFrame/menu3
wait 1
press GoodSellFrame/batchsell_btn
wait 0.3
press "GoodSellFrame/Stamina potion/choice_btn"
text GoodSellFrame/moneyFrame/gold "Total:   +1600"
press "GoodSellFrame/Stamina potion/choice_btn"
press GoodSellFrame/choose_all_btn
press GoodSellFrame/sure_btn
sent nothing
question SELL_ALL 97 " +23800   +80"
press ConfirmFrame/cancel
wait 0.5
press GoodSellFrame/choose_all_btn
shown GoodSellFrame/cancelsell_btn
press GoodSellFrame/menu2
wait 1
shown GoodSellFrame/batchsell_btn
hidden GoodSellFrame/moneyFrame

# among all there is much that is worth keeping
press GoodSellFrame/menu1
wait 1
press GoodSellFrame/batchsell_btn
wait 0.3
press GoodSellFrame/menu_q_5
press GoodSellFrame/sure_btn
question SELL_RISEN 21
press ConfirmFrame/cancel
wait 0.5
press GoodSellFrame/menu_q_5
shown GoodSellFrame/cancelsell_btn
press "GoodSellFrame/Dawn Sword/choice_btn"
press "GoodSellFrame/Dawn Armour/choice_btn"
press GoodSellFrame/sure_btn
sent nothing
question SELL_RISEN 2
press ConfirmFrame/ok
wait 0.5
text GoodSellFrame/purses/store_cash "269340"

# the fighters all wear a sword like those in the bag, of which one is a little better
server G2C_ITEMS {"all": true, "changed": [{"id": 1, "entry": 1001, "store": 4, "equip_owner": 101, "equip_score": 100}, {"id": 2, "entry": 1001, "store": 4, "equip_owner": 136, "equip_score": 100}, {"id": 3, "entry": 1001, "store": 4, "equip_owner": 122, "equip_score": 100}, {"id": 4, "entry": 1001, "store": 4, "equip_owner": 138, "equip_score": 100}, {"id": 5, "entry": 1001, "store": 4, "equip_owner": 140, "equip_score": 100}, {"id": 6, "entry": 1001, "equip_score": 150}, {"id": 7, "entry": 1001, "equip_score": 90}]}
press GoodSellFrame/menu2
wait 1
press GoodSellFrame/menu1
wait 1
press GoodSellFrame/batchsell_btn
wait 0.3
press GoodSellFrame/menu_q_5
press GoodSellFrame/sure_btn
question SELL_RISEN 1
press ConfirmFrame/cancel
wait 0.5
# the qualities that he has ticked stay so when he rises, also one that he has nothing of
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "3"}]}
press GoodSellFrame/menu_q_5
shown GoodSellFrame/cancelsell_btn
# once he chooses by hand their boxes tell only of what he has, so that the one for all is not ticked any more
press GoodSellFrame/menu_q_5
press GoodSellFrame/page7/row1/choice_btn
press GoodSellFrame/page7/row1/choice_btn
press GoodSellFrame/menu_q_5
shown GoodSellFrame/sure_btn
press GoodSellFrame/menu_q_5
shown GoodSellFrame/cancelsell_btn
press GoodSellFrame/cancelsell_btn
wait 0.5
press GoodSellFrame/page7/row2/item_sell_
wait 0.4
press DealItemFrame/sure_btn
question SELL_NEEDED_ONE
press ConfirmFrame/cancel
press DealItemFrame/return
wait 0.4

# without any gear, the mascot speaks
server G2C_ITEMS {"all": true}
wait 1.2
text GoodSellFrame/dialogue BEIBAO_HIMI7
