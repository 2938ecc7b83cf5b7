# Whose last game outlasts the tournament comes back to the map.
hero level 60
pet 136 60
pet 101 60
pet 122 60
pet 138 60
pet 140 60
game
time 5000
open WarfareFrame
wait 0.8
press WarfareFrame/attend
wait 0.5
time 591793
wait 8
press WarfareFrame/enter
wait 4
press EmbattleFrame/sure_btn
wait 30
shown FightTimeFrame
server G2C_WUDOU_DETAIL {"state": {"stage": 4}}
fought
time 5000
wait 2
hidden WarfareFrame
hidden ActivityFrame
