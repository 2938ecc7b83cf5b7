# A battle comes between while the hero chooses who defends him. The editor does not come back without knowing what it is for.
passed 1012
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/jingjichang
wait 1
tap 320 800
wait 2
press ChampionFrame/main_show_defence_btn
wait 0.4
press ChampionPopFrame/sure_btn
wait 0.5
press EmbattleFrame/pet5
fight 1013
wait 1
hidden EmbattleFrame
fought
wait 1
shown ChampionFrame
hidden EmbattleFrame
press ChampionFrame/main_show_defence_btn
wait 0.4
press ChampionPopFrame/sure_btn
wait 0.5
shown EmbattleFrame/pet5
