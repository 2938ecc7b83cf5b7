# In automatic fights a result leaves by itself, and whoever fights alone can also leave it at once.
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/enter
wait 0.5
press BrokenHistroyActivityListFrame/row1/enter
wait 0.5
press EmbattleFrame/sure_btn
wait 1
press AutoFireButtonFrame/Auto_btn
server G2C_FIGHT_BEGIN {"record": {"type": 16, "events": [{"what": 15, "value": 1}]}}
server G2C_FIGHT_RESULT {"won": true, "atOnce": true, "param": {"fightType": 9, "commonList": {"itemList": [{"entry": 40001}]}}}
wait 4
press FightPrizeFrame/return
wait 0.5
hidden FightPrizeFrame
server G2C_FIGHT_BEGIN {"record": {"type": 16, "events": [{"what": 15, "value": 2}]}}
server G2C_FIGHT_RESULT {"atOnce": true, "param": {"fightType": 9}}
wait 1
press FightLostFrame/return
wait 0.5
hidden FightLostFrame
server G2C_FIGHT_BEGIN {"record": {"type": 16, "events": [{"what": 15, "value": 2}]}}
server G2C_FIGHT_RESULT {"atOnce": true, "param": {"fightType": 9}}
wait 2.5
shown FightLostFrame
wait 1
hidden FightLostFrame
