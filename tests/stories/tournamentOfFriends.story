# Three players are a team: its captain signs them up when they agree, and calls them, and those who come see one battle.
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
player Anna
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/Rowan/join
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
press ConfirmFrame/ok
wait 0.5
press SkyTowerFrame/return
wait 0.5
player Anna
press SkyTowerFrame/return
player Ben
press SkyTowerFrame/return
wait 0.5
player Rowan
time 5000
wait 1
open WarfareTeamFrame
wait 0.8
press WarfareTeamFrame/attend
wait 0.5
# Rowan's friends are asked first
text WarfareTeamFrame/attend WARFARE_BAOMINGCANSAI
player Anna
question WARFARE_CONSENT "Rowan"
press ConfirmFrame/ok
player Ben
question WARFARE_CONSENT "Rowan"
press ConfirmFrame/ok
wait 0.5
player Rowan
tip RESULT_WARFARE_ALL_AGREED
text WarfareTeamFrame/attend WARFARE_QUXIAOCANSAI
player Ben
# a member of the team leaves that to his captain
open WarfareTeamFrame
wait 0.8
text WarfareTeamFrame/attend WARFARE_QUXIAOCANSAI
grey WarfareTeamFrame/attend
press WarfareTeamFrame/attend
tip WARFARE_TEAM_DUIZHANGBAOMING
press WarfareTeamFrame/return
wait 0.5
press ActivityFrame/return
wait 0.5
player Anna
# Anna can read it later, too
back
wait 0.5
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel2
wait 0.3
text ChatInChannelFrame/row2/rd "Rowan has signed your team up for the tournament on Thursday! Calendar, Weekly"
back
wait 0.5
time 159797
wait 3
player Rowan
press WarfareTeamFrame/enter
wait 4
press WarfareTeamHouseFrame/ready
wait 1
player Ben
question TEAM_CALL6
press ConfirmFrame/ok
wait 1
shown WarfareTeamHouseFrame
# whoever thinks again finds his way by himself
player Anna
question TEAM_CALL6
press ConfirmFrame/cancel
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/team
wait 0.5
press TeamMemberFrame/start_btn
wait 0.5
shown WarfareTeamHouseFrame
player Ben
wait 10
shown FightFrame
player Anna
shown FightFrame
player Rowan
shown FightFrame
wait 130
text WarfareTeamAccountFrame/member0_name1 "Rowan"
player Ben
text WarfareTeamAccountFrame/member0_name1 "Rowan"
