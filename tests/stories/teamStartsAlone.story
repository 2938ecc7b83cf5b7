# Whoever has opened a team may start without friends, too.
hero level 55
passed 1080
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
press RuinZoneFrame/team
wait 0.6
press TeamFrame/create
wait 0.6
press TeamMemberFrame/start_btn
wait 1
hidden TeamMemberFrame
press RuinZoneHouseFrame/return
question RUIN_ZONE_TIPS28
press ConfirmFrame/ok
wait 0.5
press RuinZoneFrame/return
wait 0.5
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/create
wait 0.5
press TeamMemberFrame/start_btn
wait 3
shown CampaignInfoFrame
