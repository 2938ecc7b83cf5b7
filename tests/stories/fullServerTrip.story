# A full server: whoever goes to a contest of all servers, and home again, keeps his place, though somebody waits for one.
hero level 60
room 1
game
neighbour Ash C2G_ENTER_GAME
open GlobalLadderFrame
wait 0.5
press GlobalLadderFrame/go
wait 2
shown GlobalLadderHouseFrame
hidden ChampionTipsFrame
press GlobalLadderHouseFrame/return
press ConfirmFrame/ok
wait 2
shown GlobalLadderFrame
hidden ChampionTipsFrame
