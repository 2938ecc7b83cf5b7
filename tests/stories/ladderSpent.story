# Who has no challenges left can buy more, until midnight brings new ones.
hero VIP_level 3
game
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press "OrdinaryActivityFrame/Ladder league (Lv.25)/go_btn"
wait 0.8
press GlobalLadderFrame/go
wait 4
server G2C_LEAGUE_COUNT {"count": 0}
press GlobalLadderHouseFrame/match
wait 0.5
shown GlobalLadderCountFrame
server G2C_LEAGUE_COUNT {"count": 10}
hidden GlobalLadderCountFrame

open GlobalLadderCountFrame
press GlobalLadderCountFrame/tenTimes_btn
sent C2G_LEAGUE_BUY_COUNT {}
wait 1
text GlobalLadderHouseFrame/count "Challenges left: 15"
