# A server may say any number.
hero level 70
game
open FormationFrame
server G2C_WAR_FORMATION_INFO {"formationInfo": [{"type": 1, "level": 1, "failedCount": 2147483647}]}
text FormationFrame/success "Experience: 100/100"
server G2C_ITEMS {"changed": [{"id": 901, "entry": 60002, "count": 2147483647}, {"id": 902, "entry": 60002, "count": 2147483647}]}
shown FormationFrame/cost
server G2C_HERO_INFO {"changed": [{"name": "createTime", "value": "-9223372036854775807"}]}
