# The ladder league: the hero goes there, finds somebody, fights, and reads of it at home.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press "OrdinaryActivityFrame/Ladder league (Lv.25)/go_btn"
wait 0.8
press GlobalLadderFrame/rank
wait 0.5
shown GlobalLadderRankFrame
press GlobalLadderRankFrame/return
wait 0.5
press GlobalLadderFrame/shop
wait 0.5
press GlobalLadderExchangeFrame/return
wait 0.5
press GlobalLadderFrame/go
wait 4
twice GlobalLadderHouseFrame/match
tip GLOBAL_LADDER_TIPS28
wait 0.6
press GlobalLadderHouseFrame/match
wait 1
shown GlobalLadderHouseFrame/match_text
press GlobalLadderHouseFrame/match
wait 15
press FightTimeFrame/auto_btn
wait 100
text FightPVPFrame/upper_name "Rowan"
press FightPVPFrame/return
wait 3
text GlobalLadderHouseFrame/count "Challenges left: 9"
press GlobalLadderHouseFrame/match
wait 15
press FightTimeFrame/auto_btn
wait 100
text FightPVPFrame/upper_name "Rowan"
press FightPVPFrame/return
wait 3
press GlobalLadderHouseFrame/match
wait 15
press FightTimeFrame/auto_btn
wait 100
text FightPVPFrame/upper_name "Rowan"
slow 1
press FightPVPFrame/return
wait 1
hidden GlobalLadderHouseFrame/dim
slow 0
wait 3
text GlobalLadderHouseFrame/count "Challenges left: 7"
press GlobalLadderHouseFrame/return
press ConfirmFrame/ok
wait 4
wait 0.5
press GlobalLadderFrame/videos
wait 0.5
press "GlobalLadderVideoFrame/row1/watch"
wait 3
shown FightFrame
