# Whoever loses a battle that the guide leads to may look around for what makes his pets stronger. Then it leads him on.
newcomer
passed 1001
game
guide 3
wait 1
tap 320 800
wait 1
text GuideTipsFrame/content "Now to the second stage."
server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1002, "fighters": [{"combatId": 1, "pos": 1, "entry": 115}], "events": [{"what": 15, "value": 2}]}}
server G2C_FIGHT_RESULT {"atOnce": true, "param": {"fightType": 1}}
press FightLostFrame/GONGNENGJIANCHENG2
wait 1
hidden GuideMaskFrame
press SubordinateInfoFrame/gear_btn
wait 1
hidden GuideMaskFrame
press GemPetArrayFrame/close_btn
wait 1
press SubordinateInfoFrame/return
wait 1
text GuideTipsFrame/content "Now to the second stage."
