game
open ChampionRankFrame
wait 1
press ChampionRankFrame/row2
wait 1
press PlayerAllInfoFrame/tabs/menu3
press PlayerAllInfoFrame/menu3_page/resonance
wait 0.5
