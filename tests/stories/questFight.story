# Before the battle of a quest stands what it brings. The quest's own reward waits with whoever has asked for it.
keeps quests {"paid": [101, 102, 103, 104, 105, 106], "accepted": [501]}
game
press TaskTraceFrame/all
wait 0.5
press "TaskFrame/Drill in the yard/go"
wait 1
text ActivityFightFrame/title "Drill in the yard"
text ActivityFightFrame/prize_name2 "Plain Mask"
press ActivityFightFrame/fight
wait 70
text FightPrizeFrame/allItem/allItem_item_imb1/name "Plain Mask"
