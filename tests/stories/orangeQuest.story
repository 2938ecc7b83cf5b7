# Whoever is sent to teach orange pets finds the one that has least left to learn for it.
keeps quests {"paid": [101, 102, 401, 404, 402, 403], "accepted": [405]}
hero level 50
game
press TaskTraceFrame/all
wait 0.5
press "TaskFrame/The orange ones/go"
wait 1
text ImmolationFrame/card/name "Oak Stag"
