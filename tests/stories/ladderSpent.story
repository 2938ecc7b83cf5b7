# Who has no challenges left can buy more, until midnight brings new ones.
keeps league {"day": 19675}
game
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press "OrdinaryActivityFrame/Ladder league (Lv.25)/go_btn"
wait 0.8
server G2C_LEAGUE_COUNT {"count": 0}
grey GlobalLadderFrame/go
press GlobalLadderFrame/go
tip GLOBAL_LADDER_TIPS21 3
server G2C_LEAGUE_COUNT {"count": 1}
ready GlobalLadderFrame/go
press GlobalLadderFrame/go
wait 4
grey GlobalLadderHouseFrame/match
press GlobalLadderHouseFrame/match
tip RESULT_LADDER_NONE_LEFT
hidden GlobalLadderCountFrame
hero VIP_level 3
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "3"}]}
wait 4
ready GlobalLadderHouseFrame/match
press GlobalLadderHouseFrame/match
tip RESULT_LADDER_NONE_LEFT
shown GlobalLadderCountFrame
server G2C_LEAGUE_COUNT {"count": 10}
hidden GlobalLadderCountFrame

server G2C_LEAGUE_COUNT {"count": 0}
open GlobalLadderCountFrame
press GlobalLadderCountFrame/tenTimes_btn
sent C2G_LEAGUE_BUY_COUNT {}
wait 1
text GlobalLadderHouseFrame/count "Challenges left: 5"
