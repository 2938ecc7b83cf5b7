game
open ChampionRankFrame
wait 1
press ChampionRankFrame/row2
wait 1
press PlayerAllInfoFrame/tabs/menu2
press PlayerAllInfoFrame/menu2_page/evaluate_wnd
wait 1
