# Packs for fewer diamonds: asked first, refused to those who may not have them; what they cost counts as spent.
hero gold 160
game
open AllActivityFrame
wait 0.5
swipe 600 130 100 130
wait 1
press AllActivityFrame/menu10
wait 0.2
press "AllActivityFrame/Smith's pack/buy"
question CONFIRM_MALLGIFT_BUY 120 "Smith's pack"
press ConfirmFrame/ok
wait 0.3
text "AllActivityFrame/Smith's pack/limit" LIMIT_BUY_COUNT 2
text AllActivityFrame/mallGiftWnd/cur_diamond "Your diamonds: 40"
press AllActivityFrame/menu7
wait 0.2
text AllActivityFrame/limitConsumeActivityWnd/tips_statue XIANSHIXIAOFEI_DANGQIAN 120
text AllActivityFrame/50/dacheng YILINGQU
press AllActivityFrame/menu10
wait 0.2
press "AllActivityFrame/Charmer's pack/buy"
tip DO_NOT_HAVE_ENOUGH_GOLD
wait 0.4
press PayFrame/return
wait 0.4
swipe 320 760 320 500
wait 0.6
press "AllActivityFrame/Jeweller's pack/buy"
question NOT_VIP "VIP 1"
press ConfirmFrame/ok
wait 0.4
shown PayFrame
press PayFrame/return
wait 0.4
# the steps of a day stand as the server names them
swipe 100 130 400 130
wait 1
press AllActivityFrame/menu5
wait 0.3
server G2C_RECHARGE_OFFERS {"offers": [{"key": "dailyAccRecharge", "record": "dailyAccRecharge", "etime": 4000000000, "tiers": [{"need": 600}, {"need": 100}]}]}
wait 0.1
text AllActivityFrame/AccRechargeWnd/row1/need "600"
# another server names no record
press AllActivityFrame/menu4
wait 0.3
server G2C_RECHARGE_OFFERS {"offers": [{"key": "limitRechargActivity", "etime": 4000000000, "tiers": [{"need": 345}]}]}
wait 0.1
text AllActivityFrame/limitRechargWnd/row1/need "345"
# its steps stay when it ends before the player's eyes
server G2C_RECHARGE_OFFERS {"offers": []}
wait 0.1
text AllActivityFrame/limitRechargWnd/row1/need "345"
# what has been spent tells which steps were issued, also where the server marks none
swipe 600 130 100 130
wait 1
press AllActivityFrame/menu7
wait 0.3
server G2C_RECHARGE_OFFERS {"offers": [{"key": "limitConsumeActivity", "etime": 4000000000, "reached": 500, "tiers": [{"need": 200}, {"need": 500}, {"need": 800, "open": 1}]}]}
wait 0.1
text AllActivityFrame/500/dacheng YILINGQU
text AllActivityFrame/800/dacheng WEIDACHENG
