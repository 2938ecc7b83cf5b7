game
server G2C_DRAGON_QUEST_INFO {"bossCount": 3, "currentevent": "player", "player": {"body": 115, "name": "Edda", "power": 7400}}
open BraveTrialsMainFrame
wait 4
press BraveTrialsMainFrame/elem_btn
wait 1.5
