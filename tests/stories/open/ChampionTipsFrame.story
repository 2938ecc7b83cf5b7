game
open ChampionFrame
wait 0.5
tap 320 800
wait 2
server G2C_FIGHT_CHAMPION_FIGHTS {"fights": {"times": 5, "maxTimes": 10, "time": 240}}
press ChampionFrame/enemy2
wait 0.5
