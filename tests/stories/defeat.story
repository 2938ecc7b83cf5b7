# A lost battle says what went wrong, and where the lineup gets stronger.
passed 1012
game
wait 0.5
server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1011, "fighters": [{"combatId": 1, "pos": 1, "entry": 115}], "events": [{"what": 15, "value": 2}]}}
server G2C_FIGHT_RESULT {"atOnce": true, "param": {"fightType": 1}}
hidden FightLostFrame/bubble
wait 0.6
text FightLostFrame/tip "Who heals too late heals nobody."
# the ways that the hero has come to know, without gaps, and a red dot at those that he can go at once
place FightLostFrame/GONGNENGJIANCHENG1 37 392
shown FightLostFrame/GONGNENGJIANCHENG1/btnTips
place FightLostFrame/GONGNENGJIANCHENG2 136 392
hidden FightLostFrame/GONGNENGJIANCHENG3
place FightLostFrame/GONGNENGJIANCHENG4 235 392
hidden FightLostFrame/GONGNENGJIANCHENG7
# there and back
press FightLostFrame/GONGNENGJIANCHENG2
sent C2G_FIGHT_LEAVE
wait 0.5
hidden FightLostFrame
press SubordinateInfoFrame/return
wait 0.5
shown MainMenuFrame
# whoever knows least of those who fight is taught first
server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1011, "events": [{"what": 15, "value": 2}]}}
server G2C_FIGHT_RESULT {"atOnce": true, "param": {"fightType": 1}}
press FightLostFrame/GONGNENGJIANCHENG1
wait 0.5
text ImmolationFrame/card/level "Lv.17"
press ImmolationFrame/close_btn
wait 0.5
# new pets are a way too
server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1011, "events": [{"what": 15, "value": 2}]}}
server G2C_FIGHT_RESULT {"atOnce": true, "param": {"fightType": 1}}
press FightLostFrame/GONGNENGJIANCHENG4
wait 0.5
press SpaceTimeFrame/return
wait 0.5
# somebody passes the stage before everybody else, and his battle can be seen
server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1090, "events": [{"what": 15, "value": 2}]}}
server G2C_FIGHT_RESULT {"atOnce": true, "param": {"fightType": 1}}
hidden FightLostFrame/firstPass
server G2C_CAMPAIGN_FIRST_PASS {"firsts": [{"campaignId": 1089, "name": "Alder", "videoId": 7, "roleId": 3}]}
hidden FightLostFrame/firstPass
server G2C_CAMPAIGN_FIRST_PASS {"firsts": [{"campaignId": 1090, "name": "Alder", "videoId": 7, "roleId": 3}]}
text FightLostFrame/firstPass_title FAST_PASS_PALYER "Alder"
press FightLostFrame/video
sent C2G_FIGHT_VIDEO {"videoId": 7, "roleId": 3}
hidden FightLostFrame
# a team in the ruins goes on by itself
server G2C_TEAM {"members": [{"id": 1, "name": "Alder"}]}
during RuinZone
server G2C_FIGHT_BEGIN {"record": {"type": 11, "events": [{"what": 15, "value": 2}]}}
server G2C_FIGHT_RESULT {"atOnce": true, "param": {"fightType": 11}}
shown FightLostFrame/GONGNENGJIANCHENG1
hidden FightLostFrame/GONGNENGJIANCHENG2
press FightLostFrame/GONGNENGJIANCHENG1
press FightLostFrame/return
shown FightLostFrame
wait 2
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "39"}]}
wait 1
hidden FightLostFrame
