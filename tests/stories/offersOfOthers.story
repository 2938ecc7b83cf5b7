# Another server tells less of its offers than ours does.
game
open AllActivityFrame
wait 0.5
press AllActivityFrame/menu2
wait 0.3
# no end: it goes on
server G2C_RECHARGE_OFFERS {"offers": [{"key": "activityRecharge", "tiers": [{"need": 345, "prizes": [{"entry": 40021}]}]}]}
wait 0.1
text AllActivityFrame/activityRechargeWnd/row1/need "345"
text AllActivityFrame/activityRechargeWnd/tips ALL_ACTIVITY_CONTENT2
press AllActivityFrame/goToBtn
wait 0.4
press PayFrame/return
wait 0.4
# no steps: there is nothing more to reach
press AllActivityFrame/menu4
wait 0.3
server G2C_RECHARGE_OFFERS {"offers": [{"key": "limitRechargActivity", "etime": 4000000000}]}
wait 0.1
text AllActivityFrame/limitRechargWnd/tips YIJIESHU
press AllActivityFrame/return
wait 0.5
# neither today's number nor missions: the day follows from the first one
server G2C_RECHARGE_OFFERS {"offers": [{"key": "dailyRechargeLimitTime", "stime": 1699876800, "etime": 4000000000, "tiers": [{"need": 5}, {"need": 6}]}]}
slow 1
open AllActivityFrame
wait 0.3
press AllActivityFrame/goToMission
wait 0.4
shown RechargeMissionFrame
press RechargeMissionFrame/return
wait 2
server G2C_RECHARGE_OFFERS {"offers": [{"key": "dailyRechargeLimitTime", "stime": 1699876800, "etime": 4000000000, "tiers": [{"need": 5}, {"need": 6}]}]}
wait 0.1
text AllActivityFrame/limitDailyRechargeWnd/tips_statue ACTIVITY_TIME_FROM_NOW 2 "Not yet"
