# The offers around diamonds: what is bought counts towards the tiers of each page, and each prize is taken once.
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/allActivity
wait 0.5
press AllActivityFrame/Rebates
wait 0.2
sent C2G_RECHARGE_REBATE_QUERY {}
text AllActivityFrame/row1/state WEIDACHENG
press AllActivityFrame/goToBtn
wait 0.4
press PayFrame/buy4
wait 0.3
press PayFrame/return
wait 0.4
sent C2G_RECHARGE_REBATE_QUERY {}
text "AllActivityFrame/700/badge" "2"
