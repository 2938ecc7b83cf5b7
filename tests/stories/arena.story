# The arena: the best make way, an opponent is as strong as his card says, and his rank, the points and a prize are the hero's.
game
open ChampionFrame
wait 1
shown ChampionFrame/best1
tap 320 800
wait 2
hidden ChampionFrame/best1
text ChampionFrame/rank "2001"
text ChampionFrame/enemy3/power "Power:5934"
press ChampionFrame/enemy3
wait 0.5
text ChampionEnemyFrame/enemy_frame_info_fight "Power:5934"
press ChampionEnemyFrame/enemy_frame_info
wait 0.5
text PlayerAllInfoFrame/evaluate_wnd/titleContent PLAYER_INFO_CONTENT6 5934
press PlayerAllInfoFrame/return
wait 0.5
press ChampionEnemyFrame/enemy_frame_fight
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
sent C2G_FIGHT_CHAMPION_BATTLE {}
wait 120
press FightPrizeFrame/return
wait 4
text ChampionFrame/rank "1927"
text ChampionFrame/fights "Fights left: 9/10"

# The pets rest after a fight, unless the player pays.
press ChampionFrame/enemy4
wait 0.3
shown ChampionTipsFrame
press ChampionTipsFrame/sure_btn
sent C2G_FIGHT_CHAMPION_CLEAR {}
wait 0.3
hidden ChampionTipsFrame
shown ChampionEnemyFrame
press ChampionEnemyFrame/enemy_frame_info
wait 0.5
press PlayerAllInfoFrame/tabs/menu2
wait 0.5
shown PlayerAllInfoFrame/menu2_page/petName
press PlayerAllInfoFrame/return
wait 0.5
tap 320 20
text MainTopFrame/gold "1190"

# The battle can be seen again.
press ChampionFrame/main_record_btn
wait 0.5
press ChampionRecodeFrame/replay
wait 0.3
text ChampionPlaybackFrame/force2 "Power: 5934"
press ChampionPlaybackFrame/head1
wait 0.5
text PlayerAllInfoFrame/menu1_page/evaluate_wnd/titleContent PLAYER_INFO_CONTENT6 15k
press PlayerAllInfoFrame/return
wait 0.5
press ChampionPlaybackFrame/sure_btn
wait 3
shown FightTimeFrame/time
# The way back leads out of it.
back
wait 1
hidden ConfirmFrame
shown ChampionPlaybackFrame
