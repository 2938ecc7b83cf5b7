# Whoever watches the tournament before its first round is over reads why there are no fights yet, and can ask again.
hero level 60
game
time 164815
wait 2
open WarfareTeamFrame
wait 2
press WarfareTeamFrame/enter
wait 1
shown WarfarePreVideoFrame/refresh
text WarfarePreVideoFrame/none WARFARE_NO_FIGHTS
