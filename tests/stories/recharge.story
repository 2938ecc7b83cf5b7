# The offers around diamonds: what is bought counts on each page, and a prize that waits is taken once.
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/allActivity
wait 0.5
text AllActivityFrame/tips_statue ACTIVITY_TIME_FROM_NOW 4 "Not yet"
press AllActivityFrame/menu2
sent C2G_RECHARGE_REBATE_QUERY {}
wait 0.2
text "AllActivityFrame/700/dacheng" WEIDACHENG
# what all players reach together
press AllActivityFrame/goToMission
wait 0.4
# it stays behind what was opened from it
hold RechargeMissionFrame/row1/item_image1
wait 4
shown ItemHintFrame
back
wait 0.4
press RechargeMissionFrame/return
wait 0.4
press AllActivityFrame/goToBtn
wait 0.4
press PayFrame/buy4
wait 0.3
press PayFrame/return
wait 0.4
sent C2G_RECHARGE_REBATE_QUERY {}
text "AllActivityFrame/700/badge" "2"
press "AllActivityFrame/700/btn"
sent C2G_RECHARGE_REBATE_PRIZE {"itemId": 700}
wait 0.3
hidden "AllActivityFrame/700/badge"
press "AllActivityFrame/700/btn"
wait 0.3
# the same prize comes again for more diamonds
text "AllActivityFrame/700/btn" CHONG_ZHI
press "AllActivityFrame/700/btn"
wait 0.4
shown PayFrame
press PayFrame/return
wait 0.4
press AllActivityFrame/menu1
wait 0.2
hidden AllActivityFrame/goToMission
text AllActivityFrame/creatRoleRechargeWnd/tips_statue ACTIVITY_TIME_FROM_NOW 4 "Claimed"
press AllActivityFrame/return
wait 0.5
hidden AllActivityFrame
