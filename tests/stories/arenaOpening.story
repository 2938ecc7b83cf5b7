# While the arena opens, a touch anywhere hurries it on, also one on a button that is not there for him yet.
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/jingjichang
wait 1
tap 92 106
wait 1.8
press ChampionFrame/main_rank_btn
wait 0.5
shown ChampionRankFrame
