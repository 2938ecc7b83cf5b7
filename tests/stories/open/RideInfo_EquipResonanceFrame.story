game
open ChampionRankFrame
wait 1
press ChampionRankFrame/row2
wait 1
press PlayerAllInfoFrame/tabs/menu5
press PlayerAllInfoFrame/menu5_page/resonance
wait 0.5
