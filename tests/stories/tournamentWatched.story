# Whoever watches the tournament before its first round is over reads when there is something to see.
hero level 60
game
time 164815
wait 2
open WarfareTeamFrame
wait 2
press WarfareTeamFrame/enter
wait 1
text WarfarePreVideoFrame/none WARFARE_NO_FIGHTS
