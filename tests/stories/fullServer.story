# The server has room for two. Whoever comes later waits until somebody leaves.
hero name "Rowan"
room 2
neighbour Ash C2G_ENTER_GAME
neighbour Birch C2G_ENTER_GAME
neighbour Cedar C2G_ENTER_GAME
login
type LoginAuthFrame/account "sample"
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 0.3
text ChampionTipsFrame/upper LOGIN_QUEUE_TIPS1 2
tap 320 900
shown ChampionTipsFrame
neighbour Ash gone
wait 1.2
text ChampionTipsFrame/upper LOGIN_QUEUE_TIPS1 1
neighbour Birch gone
wait 1.5
hidden ChampionTipsFrame
shown MainMenuFrame
