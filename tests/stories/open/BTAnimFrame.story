game
server G2C_DRAGON_QUEST_INFO {"bossCount": 3, "currentevent": "lamp"}
open BraveTrialsMainFrame
wait 2.5
