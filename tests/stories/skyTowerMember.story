# In somebody else's team the hero follows his captain up the tower. He may stay behind, and follow later.
hero level 55
passed 1080
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/row1/join
wait 0.5
press SkyTowerFrame/start
tip TEAM_MEMBER_NO_DO
press SkyTowerFrame/return
question TEAM_STAY_BEHIND
press ConfirmFrame/ok
wait 0.5
hidden SkyTowerFrame
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.3
text TeamMemberFrame/ready2 TEAM_STAYS_BEHIND
wait 0.3
press TeamMemberFrame/start_btn
wait 5
hidden SkyTowerFrame
grey CampaignInfoFrame/fight
press CampaignInfoFrame/fight
tip TEAM_MEMBER_NO_DO
wait 100
shown TeamMemberFrame
press TeamMemberFrame/leave_btn
wait 0.3
text TeamMemberFrame/ready1 ""
press TeamMemberFrame/return
wait 0.3
press SkyTowerFrame/return
wait 0.5
hidden SkyTowerFrame
