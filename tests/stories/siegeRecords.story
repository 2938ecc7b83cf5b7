# Other servers keep in the hero's record what they do not tell with an event: how inspired he is, what he has won, and
# how long he rests.
game
server G2C_BOSS_EVENT {"event": 1, "inside": true, "openTime": 1700000000, "round": 1, "hp": 524320, "maxHp": 900000}
text MonAggressFrame/guwu_lv "Lv0"
hidden MonAggressFrame/buff
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"monsterSiegeInspire\": 3, \"monsterSiegeBuff\": \"criatt\"}"}]}
text MonAggressFrame/guwu_lv "Lv3"
text MonAggressFrame/buff MONAGGRESS_BAOJI "BUFF"
image MonAggressFrame/buff_icon DS03_kuangNu
press MonAggressFrame/guwu
wait 0.5
text MonAggressInspireFrame/level "Lv.3:Attack and defence +30%"
back
wait 0.5
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"monsterSiegeWait\": 4000000000}"}]}
open BossWaiteFrame
wait 0.5
shown BossWaiteFrame
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{}"}]}
wait 0.5
hidden BossWaiteFrame
