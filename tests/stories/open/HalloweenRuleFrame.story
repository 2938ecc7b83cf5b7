# The server has told of Halloween, and who has found its pet.
game
server G2C_FESTIVAL_HALLOWEEN {"beginTime": 1699900000, "endTime": 1700500000, "allCount": 134210, "myCount": 36, "total": 200000, "remain": 65790}
slow 0.9
open HalloweenRuleFrame
server G2C_FESTIVAL_HALLOWEEN_PET {"records": [{"serverId": 1, "roleId": 5, "roleName": "Bryony", "useItem": 40330, "gotItem": 51003}, {"serverId": 1, "roleId": 6, "roleName": "Ulric", "useItem": 40330, "gotItem": 51003}, {"serverId": 1, "roleId": 7, "roleName": "Zora", "useItem": 40330, "gotItem": 51003}, {"serverId": 1, "roleId": 8, "roleName": "Edda", "useItem": 40330, "gotItem": 51003}]}
wait 0.9
slow 0
