game
open ChampionFrame
wait 0.5
tap 320 800
wait 2
press ChampionFrame/enemy2
wait 0.5
