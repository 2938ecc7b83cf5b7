# Whoever takes part in the tournament at home is invited to that of all servers, and fights there.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press OrdinaryActivityFrame/checkBox2
wait 0.5
swipe 300 700 300 400
wait 1
press "OrdinaryActivityFrame/Tournament/go_btn"
wait 0.8
press ActivityFrame/global_mode
wait 0.8
press GlobalWarfareFrame/btn
tip GLOBAL_WUFUJINRU
press GlobalWarfareFrame/rank
wait 0.5
press GlobalWarfareRankFrame/return
wait 0.5
press GlobalWarfareFrame/video
wait 0.5
text GlobalWarfareVideoFrame/none WARFARE_NO_FIGHTS
press GlobalWarfareVideoFrame/return
wait 0.5
press GlobalWarfareFrame/shop
wait 0.5
press GlobalWarfareExchangeFrame/return
wait 0.5
press GlobalWarfareFrame/return
wait 0.5
time 5000
wait 2
press ActivityFrame/solo_mode
wait 0.8
press WarfareFrame/attend
wait 0.5
press WarfareFrame/return
wait 0.5
time 602000
wait 3
open GlobalWarfareFrame
wait 0.8
press GlobalWarfareFrame/list
wait 0.5
grey "GlobalWarfareRegRankFrame/row1/bet"
press "GlobalWarfareRegRankFrame/row1/bet"
tip "Bets are open for ten minutes before the first game."
# he is invited: the draw brings him into the list that he looks at
time 252200
wait 3
swipe 300 800 300 100
wait 2
ready "GlobalWarfareRegRankFrame/Rowan/bet"
press GlobalWarfareRegRankFrame/return
wait 0.5
time 378
wait 4
press GlobalWarfareFrame/btn
wait 5
# a single pet is sure to lose
press EmbattleFrame/pet5
press EmbattleFrame/pet4
press EmbattleFrame/pet3
press EmbattleFrame/pet2
# nobody who rises gets those back whom he has just taken out
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "3"}]}
hidden EmbattleFrame/pet2
press EmbattleFrame/sure_btn
wait 1
shown GlobalWarfareHouseFrame
wait 20
press FightTimeFrame/auto_btn
wait 100
press WarfareAccountFrame/return
wait 60
press GlobalWarfareHouseFrame/return
wait 4
hidden GlobalWarfareHouseFrame
# he is out, and nobody lets him in again
wait 0.5
grey GlobalWarfareFrame/btn
press GlobalWarfareFrame/btn
tip RESULT_WARFARE_OUT
