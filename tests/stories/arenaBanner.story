# While the arena shows its best five, its buttons wait. They do not look shut, and no key gets past them.
game
open ChampionFrame
wait 0.5
ready ChampionFrame/return
ready ChampionFrame/main_next_fighter
tap 230 900
back
wait 0.4
shown ChampionFrame
hidden ChampionPopFrame
tap 320 800
wait 2
press ChampionFrame/return
wait 1
hidden ChampionFrame
