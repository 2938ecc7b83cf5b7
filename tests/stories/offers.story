# What was bought during one activity does not count for the next one.
passed 1012
game
press MainTopFrame/gold_bg
wait 0.4
press PayFrame/buy2
wait 0.3
press PayFrame/return
wait 0.4
press MainMenuPushFrame1/activityRecharge_bg
wait 0.4
text RechargeActivityFrame/reached1 RECHARGE_REACHED 330
time 2505600
press RechargeActivityFrame/return
wait 0.4
press MainTopFrame/gold_bg
wait 0.4
press PayFrame/buy1
wait 0.3
press PayFrame/return
wait 0.4
open RechargeActivityFrame
wait 0.4
text RechargeActivityFrame/reached1 RECHARGE_REACHED 60
grey "RechargeActivityFrame/Buy 1500 diamonds/claim_btn"
press "RechargeActivityFrame/Buy 60 diamonds/claim_btn"
sent C2G_RECHARGE_PRIZE {"name": "harvest", "tier": 0}
wait 0.3
text "RechargeActivityFrame/Buy 60 diamonds/claim_btn" RECHARGE_CLAIMED
# each activity has a line above the list, and takes that room from the list's guest
server G2C_RECHARGE_ACTIVITIES {}
server G2C_RECHARGE_ACTIVITIES {"activities": [{"name": "spring", "title": "Spring", "end": 2000000000, "tiers": [{"need": 60}, {"need": 700}]}]}
place RechargeActivityFrame/guest 115 612
