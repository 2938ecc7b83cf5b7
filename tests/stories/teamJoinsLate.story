# Whoever joins a captain who has begun alone in the tower is called as well.
hero level 60
passed 1080
game
player Anna
hero level 60
passed 1080
game
player Rowan
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/create
wait 0.6
player Anna
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
player Rowan
press TeamMemberFrame/start_btn
wait 3
shown CampaignInfoFrame
player Anna
press TeamFrame/Rowan/join
player Rowan
press ConfirmFrame/ok
player Anna
wait 2
question TEAM_CALL1
press ConfirmFrame/ok
wait 0.5
player Rowan
press CampaignInfoFrame/fight
wait 2
shown FightFrame
player Anna
shown FightFrame
