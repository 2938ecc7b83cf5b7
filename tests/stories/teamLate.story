# Whoever joins a team after its captain has called is called, too. Who has said no may think again.
hero level 55
passed 1080
game
player Anna
hero level 55
passed 1080
game
player Ben
hero level 55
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
wait 0.5
press TeamMemberFrame/return
wait 0.5
press SkyTowerFrame/start
wait 0.5
shown TeamMemberFrame
player Anna
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/Rowan/join
player Rowan
question TEAM_APPLIED "Anna"
press ConfirmFrame/ok
wait 0.5
player Anna
question TEAM_CALL1
player Rowan
wait 5
press TeamMemberFrame/start_btn
question TEAM_GO_ON "Anna"
player Anna
question TEAM_CALL1
press ConfirmFrame/cancel
wait 0.3
hidden ConfirmFrame
player Rowan
tip RESULT_TEAM_STAYS "Anna"
tip TEAM_ALL_ANSWERED
player Anna
press SkyTowerFrame/team
wait 0.5
press TeamMemberFrame/start_btn
player Rowan
wait 0.3
text TeamMemberFrame/ready2 TEAM_IS_READY
# the team has become another one: whoever was ready thinks again
player Ben
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/Rowan/join
player Rowan
press ConfirmFrame/ok
wait 0.5
text TeamMemberFrame/ready2 TEAM_IS_NOT_READY
player Ben
question TEAM_CALL1
press ConfirmFrame/ok
wait 0.5
player Anna
hidden ConfirmFrame
press TeamMemberFrame/start_btn
wait 0.3
player Rowan
press TeamMemberFrame/start_btn
wait 3
# Ben needs another moment before the fight, which then begins with him, also after a tap beside the question
player Ben
press TeamMemberFrame/start_btn
wait 0.3
player Rowan
press CampaignInfoFrame/fight
question TEAM_GO_ON "Ben"
press ConfirmFrame/cancel
player Ben
press TeamMemberFrame/start_btn
wait 2
hidden FightFrame
press TeamMemberFrame/start_btn
wait 0.3
player Rowan
press CampaignInfoFrame/fight
question TEAM_GO_ON "Ben"
tap 30 900
player Ben
press TeamMemberFrame/start_btn
wait 2
shown FightFrame
player Anna
shown FightFrame
wait 15
player Rowan
wait 4
# when the captain goes, all know who leads them now
press TeamMemberFrame/leave_btn
player Anna
tip RESULT_TEAM_LEADS_SELF
player Ben
tip RESULT_TEAM_LEADS "Anna"
