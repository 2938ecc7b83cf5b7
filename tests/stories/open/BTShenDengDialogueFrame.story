game
server G2C_DRAGON_QUEST_INFO {"bossCount": 3, "currentevent": "lamp"}
open BraveTrialsMainFrame
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
server G2C_DRAGON_QUEST_EVENT {"currentevent": "lamp", "eventInfo": 2}
wait 1
