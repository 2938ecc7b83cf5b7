game
server G2C_DRAGON_QUEST_INFO {"bossCount": 3, "currentevent": "question", "eventInfo": 3}
open BraveTrialsMainFrame
wait 4
press BraveTrialsMainFrame/elem_btn
wait 1.5
