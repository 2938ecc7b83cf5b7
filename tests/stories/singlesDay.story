# On the singles' day, four ladies are met, answered and given roses, until a reward is ready.
festival singlesDay
item 40325 6
game
wait 1.2
press MainMenuPushFrame1/singles_push_bg
wait 0.5
press LonelyDayFrame/card3
wait 0.1
text LonelyDayFrame/name "Kite Dancer"
press LonelyDayFrame/encounter2
sent C2G_FESTIVAL_SINGLEDAY_ENCOUNTER {"loverId": 128}
wait 0.4
shown LonelyDayFrame/state2
# a second tap within the same moment does nothing
press LonelyDayFrame/answer1
sent nothing
wait 0.4
press LonelyDayFrame/answer1
wait 0.8
shown LonelyDayFrame/wait
hidden LonelyDayFrame/encounter1
press LonelyDayFrame/skip
wait 0.2
question GUANGGUN_TEXT22 20
press ConfirmFrame/ok
wait 0.8
shown LonelyDayFrame/encounter1
press LonelyDayFrame/chest
tip GUANGGUN_TEXT24 60
press LonelyDayFrame/give
wait 0.3
press LonelyDayChooseFrame/card1
sent C2G_FESTIVAL_SINGLEDAY_FLOWER {"loverId": 123, "count": 1}
wait 0.3
press LonelyDayFrame/give
wait 0.3
press LonelyDayChooseFrame/card1
wait 0.3
press LonelyDayFrame/give
wait 0.3
press LonelyDayChooseFrame/card1
wait 0.3
press LonelyDayFrame/give
wait 0.3
press LonelyDayChooseFrame/card1
wait 0.3
press LonelyDayFrame/give
wait 0.3
press LonelyDayChooseFrame/card4
wait 0.3
press LonelyDayFrame/give
wait 0.3
press LonelyDayChooseFrame/card4
wait 0.3
grey LonelyDayFrame/give
press LonelyDayFrame/give
tip GUANGGUN_TEXT23
hidden LonelyDayChooseFrame
server G2C_ITEMS {"changed": [{"id": 500, "entry": 40325, "store": 1, "count": 3}]}
ready LonelyDayFrame/give
wait 0.5
press LonelyDayFrame/chest
sent C2G_FESTIVAL_SINGLEDAY_REWARD {"stage": 60}
wait 0.8
press LonelyDayFrame/chest
tip GUANGGUN_TEXT24 150
wait 0.8
press LonelyDayFrame/rank
wait 0.5
shown LonelyDayRankFrame/row1

# whoever stays beyond its end reads that it is over
back
time 864000
wait 1
press LonelyDayFrame/give
tip RESULT_FESTIVAL_OVER
