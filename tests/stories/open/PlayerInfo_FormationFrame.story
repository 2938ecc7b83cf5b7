game
open ChampionRankFrame
wait 0.6
press ChampionRankFrame/Wendel
wait 0.6
press PlayerAllInfoFrame/formation
wait 0.5
