# A team of three signs up, and is out after its first match.
game
time 5000
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press OrdinaryActivityFrame/checkBox2
wait 0.5
swipe 300 700 300 400
wait 1
press "OrdinaryActivityFrame/Tournament/go_btn"
wait 0.8
press ActivityFrame/team_shop
wait 0.5
image WarfareTeamExchangeFrame/point_icon wuDouJiFenTB2
press WarfareTeamExchangeFrame/return
wait 0.5
press ActivityFrame/team_mode
wait 0.8
press WarfareTeamFrame/attend
tip WARFARE_TEAM_DUIZHANGBAOMING
press WarfareTeamFrame/return
wait 0.5
press ActivityFrame/return
wait 0.5
press SecondMenuFrame/team
wait 0.5
press TeamMemberFrame/invite2
wait 0.5
press "ChooseMemberFrame/row1/choose_btn"
wait 1
press TeamMemberFrame/invite3
wait 0.5
press ChooseMemberFrame/Juna/choose_btn
wait 1
press TeamMemberFrame/return
wait 0.5
open WarfareTeamFrame
wait 0.8
press WarfareTeamFrame/attend
wait 0.5
text WarfareTeamFrame/attend WARFARE_QUXIAOCANSAI
press WarfareTeamFrame/attend_player
wait 0.5
press WarfareTeamRegRankFrame/row1/vip2
wait 0.5
press PlayerAllInfoFrame/return
wait 0.5
press WarfareTeamRegRankFrame/return
wait 0.5
time 159300
wait 3
press WarfareTeamFrame/bet
wait 0.5
press "WarfareTeamBetFrame/row1/bet"
tip "Your bet is placed. Good luck!"
press WarfareTeamBetFrame/return
wait 0.5
time 480
wait 3
press WarfareTeamFrame/enter
wait 4
press WarfareTeamHouseFrame/ready
wait 4
press TeamMemberFrame/start_btn
wait 25
press FightTimeFrame/auto_btn
wait 100
text WarfareTeamAccountFrame/member0_name1 "Rowan"
press WarfareTeamAccountFrame/return
wait 1
tip WARFARE_YIBEITAOTAI
hidden WarfareTeamHouseFrame
wait 60

# When all is decided, the three who have won are named.
time 7200
wait 3
open WarfareTeamFrame
wait 0.8
shown WarfareTeamFrame/ex_champion_name1
shown WarfareTeamFrame/ex_champion_name3
