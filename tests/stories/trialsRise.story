# Whom the hero meets in the trials comes once, though the hero rises meanwhile.
game
server G2C_DRAGON_QUEST_INFO {"bossCount": 3, "currentevent": "player", "player": {"name": "Fern", "power": 7400}}
open BraveTrialsMainFrame
wait 4
hidden BTAnimFrame
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "9"}]}
hidden BTAnimFrame
press BraveTrialsMainFrame/elem_btn
wait 0.5
# whoever cannot pay sees it before he tries
ready BTPlrDialogueFrame/money_btn
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "4999"}]}
grey BTPlrDialogueFrame/money_btn
press BTPlrDialogueFrame/close_btn
