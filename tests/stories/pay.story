# Coins for diamonds: bought, refused when there are too few, and bought again after a purchase.
setting OwnRealm on
hero gold 30
game
press MainTopFrame/store_cash_bg
text GlodAndPowerBuyFrame/text BUY_COINS_TEXT 20000 20
press GlodAndPowerBuyFrame/sure_btn
sent C2G_BUY_WITH_DIAMONDS {"what": 1}
wait 0.3
tip RESULT_PRIZE "Coins" 20000
text MainTopFrame/gold "10"
text MainTopFrame/store_cash "270000"
wait 0.4
press GlodAndPowerBuyFrame/sure_btn
wait 0.3
tip DO_NOT_HAVE_ENOUGH_GOLD
sent nothing
text MainTopFrame/gold "10"
shown PayFrame/practice
press PayFrame/buy2
sent C2G_PAY {"offer": 2}
wait 0.3
text PayFrame/gold "340"
text PayFrame/vip PAY_VIP_NEXT "VIP 2" 370 "VIP 3"
press PayFrame/return
wait 0.4
hidden PayFrame
# the first purchase brings presents, and opens the first tier of the offers, whose icon bears a dot until it is taken
shown MainMenuPushFrame1/btnTips
press GlodAndPowerBuyFrame/close_btn
press MainMenuPushFrame1/activityRecharge_bg
wait 0.4
press "RechargeActivityFrame/Buy 60 diamonds/claim_btn"
wait 0.3
text "RechargeActivityFrame/Buy 60 diamonds/claim_btn" RECHARGE_CLAIMED
grey "RechargeActivityFrame/Buy 4000 diamonds/claim_btn"
press RechargeActivityFrame/return
wait 0.4
hidden MainMenuPushFrame1/btnTips
# the last offer ends, and its icon goes at a touch
server G2C_RECHARGE_ACTIVITIES {"activities": []}
wait 1.2
press MainMenuPushFrame1/activityRecharge_bg
hidden RechargeActivityFrame
hidden MainMenuPushFrame1/activityRecharge_bg
