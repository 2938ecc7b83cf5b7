game
server G2C_HERO_INFO {"changed": [{"name": "corpsId", "value": "7"}]}
open FriendsFrame
wait 0.5
press FriendsFrame/zhandui
wait 0.5
server G2C_COMBATTEAM_MEMBERS {"teamName": "Night Owls", "memberList": [{"roleId": 900001, "roleName": "Alder", "body": 105, "playerTeamPos": 1}]}
press FriendsFrame/leaderEvent
