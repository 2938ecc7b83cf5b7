# Somebody is found while the hero still changes his lineup: he sees whom he meets.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press "OrdinaryActivityFrame/Ladder league (Lv.25)/go_btn"
wait 0.8
press GlobalLadderFrame/go
wait 4
press GlobalLadderHouseFrame/match
wait 0.3
press GlobalLadderHouseFrame/embattle
wait 0.5
shown EmbattleFrame
wait 5.5
hidden EmbattleFrame
shown GlobalLadderHouseFrame/digits
# and does not run away from his opponent
back
tip STAY_HOLDS
shown GlobalLadderHouseFrame/digits
wait 8
shown FightFrame
fought
wait 4
hidden EmbattleFrame
shown GlobalLadderHouseFrame/match
