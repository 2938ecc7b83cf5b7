# A captain leads his friends up the tower: their pets fight beside his, and after a victory they gather for the next.
hero level 60
hero VIP_level 3
passed 1080
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/create
wait 0.5
press TeamMemberFrame/invite2
wait 0.5
press ChooseMemberFrame/Edda/choose_btn
wait 0.5
press TeamMemberFrame/return
wait 0.5
press SkyTowerFrame/start
wait 2.5
press TeamMemberFrame/start_btn
wait 3
# the captain changes his mind about his pets: his people hear of it, and the screen before the fight shows it
text CampaignInfoFrame/pet1 "Ash Fox"
press CampaignInfoFrame/pet1
sent C2G_TEAM_MEMBER_NOTICE {"key": 1, "value": 1}
wait 0.7
press "EmbattleFrame/Ash Fox"
press EmbattleFrame/sure_btn
wait 1.5
text CampaignInfoFrame/pet1 "Kite Dancer"
press CampaignInfoFrame/fight
wait 2
wait 100
shown TeamMemberFrame
press TeamMemberFrame/return
wait 0.3
grey SkyTowerFrame/restart
press SkyTowerFrame/restart
tip SKYTOWER_HAVE_TEAM_NO_RESTART
press SkyTowerFrame/return
sent C2G_TEAM_SET_STATUS {}
wait 0.5
# By itself, too: his people are called while it counts down, and it goes on with them from floor to floor.
open SkyTowerFrame
wait 0.6
press SkyTowerFrame/autoStartBtn
wait 8
shown FightFrame
wait 45
sent C2G_DAILY_ENTER_FLOOR {}
