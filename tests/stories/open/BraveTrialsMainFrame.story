game
server G2C_DRAGON_QUEST_BOSSHP {"durHp": 21000, "MaxHp": 37024}
server G2C_DRAGON_QUEST_TEAM {"members": [{"id": 7, "body": 115, "step": 9, "reliveNum": 3, "point": 80}, {"id": 8, "body": 124, "step": 20, "boosNum": 2}]}
server G2C_DRAGON_QUEST_INFO {"setp": 7, "count": 2, "point": 60, "bossCount": 3, "hardnum": 2, "state": [{"index": 1, "number": 2}, {"index": 2}, {"index": 3}]}
open BraveTrialsMainFrame
wait 1.5
