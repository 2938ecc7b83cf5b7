# The plus in the arena sells a few fights a day, each dearer than the one before. Midnight makes them cheap again.
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/jingjichang
wait 1
tap 320 800
wait 2
press ChampionFrame/enemy2
wait 0.3
tap 320 20
wait 0.3
press ChampionFrame/buy
wait 0.3
text ChampionTipsFrame/lower CHAMPION_TIP_TEST_4 15
twice ChampionTipsFrame/sure_btn
sent C2G_FIGHT_CHAMPION_INCREASE {"buyTime": 1}
wait 0.5
# the opponent whom he had in mind is there again, once
shown ChampionEnemyFrame
tap 320 20
wait 0.5
text ChampionFrame/fights "Fights left: 11/11"
text MainTopFrame/gold "1185"
press ChampionFrame/buy
wait 0.3
text ChampionTipsFrame/lower CHAMPION_TIP_TEST_4 20
press ChampionTipsFrame/sure_btn
wait 0.5
grey ChampionFrame/buy
press ChampionFrame/buy
tip RESULT_ARENA_NO_MORE
time 7200
wait 2
text ChampionFrame/fights "Fights left: 12/12"
press ChampionFrame/buy
wait 0.3
text ChampionTipsFrame/lower CHAMPION_TIP_TEST_4 15
# a refusal lets him try again
slow 3
press ChampionTipsFrame/sure_btn
wait 0.5
press ChampionFrame/buy
tip OPERATION_TOO_BUSY_TRY_LATER
hero gold 0
wait 5.8
tip RESULT_NO_DIAMONDS
hero gold 1150
press ChampionFrame/buy
wait 0.3
shown ChampionTipsFrame
