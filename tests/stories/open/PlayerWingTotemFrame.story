hero level 70
game
open ChampionRankFrame
wait 1
press ChampionRankFrame/row2
wait 1
press PlayerAllInfoFrame/tabs/menu4
press PlayerAllInfoFrame/totem
wait 0.5
