# Whoever buys a fight while his pets rest is not led on to one that cannot begin yet.
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/jingjichang
wait 5.5
press ChampionFrame/enemy1
wait 0.5
press ChampionEnemyFrame/enemy_frame_fight
wait 0.5
press EmbattleFrame/sure_btn
wait 1
fought
wait 1
press ChampionFrame/buy
wait 0.3
press ChampionTipsFrame/sure_btn
wait 0.5
text ChampionFrame/fights "Fights left: 10/10"
hidden ChampionEnemyFrame
