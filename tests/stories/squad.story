# A squad is founded, a player joins it, a lineup is lent to him, and he has to go again.
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
press SecondMenuButton/more_btn
press SecondMenuFrame/social
wait 0.5
press FriendsFrame/zhandui
wait 0.3
press FriendsFrame/corpsList
wait 0.3
shown FriendsFrame/row1/join
press FriendsFrame/createCorps
wait 0.3
press FriendsFrame/create
press FriendsFrame/found
tip CHAT_ERROR_NEIRONGBUNENGWEIKONG
type FriendsFrame/corps_name "Night Owls and Larks"
press FriendsFrame/found
wait 0.3
tip RESULT_CORPS_NAME_LONG 16
type FriendsFrame/corps_name "007"
press FriendsFrame/found
wait 0.3
tip RESULT_CORPS_NAME_DIGITS
type FriendsFrame/corps_name "Night Owls"
press FriendsFrame/found
wait 5
text FriendsFrame/team_name "Night Owls"
# the red dot tells the leader that somebody asks to join, until he has looked
shown FriendsFrame/applyList/btnTips
press FriendsFrame/applyList
wait 0.3
hidden FriendsFrame/applyList/btnTips
# who reads there stays there, whoever asks or is taken in
neighbour Hazel C2G_COMBATTEAM_JOIN {"teamId": 5}
wait 0.3
shown FriendsFrame/Hazel/agree
press FriendsFrame/row1/agree
sent C2G_COMBATTEAM_DEAL {"result": 1}
wait 0.3
shown FriendsFrame/Hazel/agree
press FriendsFrame/memberList
wait 0.3
text FriendsFrame/count CORPS_MEMBER_COUNT 2 3
# a server may name the leader last
server G2C_COMBATTEAM_MEMBERS {"teamName": "Night Owls", "memberList": [{"roleId": 900026, "roleName": "Zora", "body": 112, "playerTeamPos": 2, "VipLevel": 9}, {"roleId": $hero, "roleName": "Rowan", "playerTeamPos": 1, "VipLevel": 9}]}
shown FriendsFrame/leader_badge
# the skill of their VIP levels is for three
text FriendsFrame/vip_skill NOT_LAST_LOGIN_ROLE
# nobody else decides who comes
server G2C_COMBATTEAM_MEMBERS {"teamName": "Night Owls", "memberList": [{"roleId": 900026, "roleName": "Zora", "body": 112, "playerTeamPos": 1}, {"roleId": $hero, "roleName": "Rowan", "playerTeamPos": 2}]}
press FriendsFrame/leaderEvent
wait 0.2
press ZhanDuiPopButtonFrame/playerInfo
wait 0.5
grey PlayerAllInfoFrame/superTeam_btn
back
wait 0.5
press FriendsFrame/applyList
grey FriendsFrame/Hazel/agree
# he can as soon as he leads it, and perhaps where a server has not told yet who does
server G2C_COMBATTEAM_MEMBERS {"teamName": "Night Owls", "memberList": [{"roleId": $hero, "roleName": "Rowan", "playerTeamPos": 1}]}
ready FriendsFrame/Hazel/agree
press FriendsFrame/Hazel/face
wait 0.5
ready PlayerAllInfoFrame/superTeam_btn
server G2C_COMBATTEAM_MEMBERS {"teamName": "Night Owls", "memberList": [{"roleId": 900026, "roleName": "Zora", "body": 112, "playerTeamPos": 1}, {"roleId": $hero, "roleName": "Rowan", "playerTeamPos": 2}]}
grey PlayerAllInfoFrame/superTeam_btn
server G2C_COMBATTEAM_MEMBERS {}
ready PlayerAllInfoFrame/superTeam_btn
server G2C_COMBATTEAM_MEMBERS {"teamName": "Night Owls", "memberList": [{"roleId": 900026, "roleName": "Zora", "body": 112, "playerTeamPos": 1}, {"roleId": $hero, "roleName": "Rowan", "playerTeamPos": 2}]}
back
wait 0.5
press FriendsFrame/memberList
wait 0.3
# the member is touched and leaves the squad just then, but the leader thinks again
press FriendsFrame/memberLeftEvent
wait 0.2
server G2C_COMBATTEAM_MEMBERS {"teamName": "Night Owls", "memberList": [{"roleId": $hero, "roleName": "Rowan", "playerTeamPos": 1}]}
press ZhanDuiPopButtonFrame/kaichu
question CONFIRM_TO_KAI_CHU "Alder"
press ConfirmFrame/cancel
shown ZhanDuiPopButtonFrame
press ZhanDuiPopButtonFrame/playerInfo
wait 0.5
ready PlayerAllInfoFrame/tabs/menu2
back
wait 0.5
# a pet helps in one lineup alone
press FriendsFrame/attackAndDefend
wait 0.3
press FriendsFrame/2_1
wait 0.5
press "EmbattleFrame/Oak Stag"
press EmbattleFrame/sure_btn
wait 0.5
text FriendsFrame/2_1 "Oak Stag"
# the frame around the hero leads to his lineup, and so does the rest of its half
tap 193 330
wait 0.5
shown EmbattleFrame
back
wait 0.5
press FriendsFrame/side1
wait 0.5
shown EmbattleFrame
back
wait 0.5
press FriendsFrame/3_1
wait 0.5
press "EmbattleFrame/Oak Stag"
tip REILC_TEAM_CONTENT11
back
wait 0.5
# the bond, and the end
press FriendsFrame/memberList
wait 0.3
press FriendsFrame/skills
wait 0.5
shown ZhanDuiSkillFrame/row1/state
back
wait 0.5
press FriendsFrame/memberLeftEvent
wait 0.2
press ZhanDuiPopButtonFrame/kaichu
press ConfirmFrame/ok
sent C2G_COMBATTEAM_EXPEL {}
wait 0.5
hidden ZhanDuiPopButtonFrame
text FriendsFrame/count CORPS_MEMBER_COUNT 1 3
press FriendsFrame/quit
press ConfirmFrame/ok
wait 0.5
shown FriendsFrame/createCorps
