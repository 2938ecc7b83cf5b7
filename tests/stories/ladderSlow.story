# On a slow connection a second tap buys no second challenge, and nobody is asked to buy before he knows what he has.
hero VIP_level 3
game
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
slow 0.8
press "OrdinaryActivityFrame/Ladder league (Lv.25)/go_btn"
wait 0.6
press GlobalLadderFrame/go
tip OPERATION_TOO_BUSY_TRY_LATER
wait 2
press GlobalLadderFrame/buy
press ConfirmFrame/ok
wait 0.3
press GlobalLadderFrame/buy
hidden ConfirmFrame
wait 3
text GlobalLadderFrame/count "Challenges left: 11"
