# Seven of thirty, one by one. In the evening the numbers are drawn, and a letter brings what they have won.
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/luck
wait 0.5
press "LuckGamesFrame/Lucky numbers/play"
wait 0.5
press LuckLotteryFrame/number5
question "Take the number 05?"
press ConfirmFrame/ok
wait 0.3
press LuckLotteryFrame/number5
tip LUCK_LOTTERY_TITLE23
# picks stay when he looks elsewhere
press LuckLotteryFrame/return
wait 0.3
press "LuckGamesFrame/Lucky numbers/play"
wait 0.3
text LuckLotteryFrame/pick1 "05"
press LuckLotteryFrame/number1
press ConfirmFrame/ok
wait 0.3
press LuckLotteryFrame/number2
press ConfirmFrame/ok
wait 0.3
press LuckLotteryFrame/number3
press ConfirmFrame/ok
wait 0.3
press LuckLotteryFrame/number11
press ConfirmFrame/ok
wait 0.3
press LuckLotteryFrame/number12
press ConfirmFrame/ok
wait 0.3
press LuckLotteryFrame/number30
press ConfirmFrame/ok
sent C2G_LUCKY_LOTTERY_SELECT {"index1": 5, "index2": 1, "index3": 2, "index4": 3, "index5": 11, "index6": 12, "index7": 30}
wait 0.3
image LuckLotteryFrame/number30 xycp_daQiuIcon03
press LuckLotteryFrame/number8
tip LUCK_LOTTERY_TITLE15
press LuckLotteryFrame/awards
wait 0.5
press LuckLotteryAwardFrame/return
wait 0.5
press LuckLotteryFrame/rules
wait 0.5
press BossExplainFrame/close_btn
wait 0.5

time 86400
wait 1.5
text LuckLotteryFrame/pick1 ""
image LuckLotteryFrame/number30 xycp_daQiuIcon01

# A choice that the server refuses can be made again.
server G2C_LUCKY_LOTTERY {"lastLottery": [1, 2, 3, 4, 5, 6, 7], "myLottery": [], "canChoose": true}
press LuckLotteryFrame/number8
press ConfirmFrame/ok
wait 0.3
text LuckLotteryFrame/pick1 "08"
# After the last draw the list of games leads here no more, though the game is over only at midnight.
time 518400
wait 1.5
press LuckLotteryFrame/return
wait 0.5
grey "LuckGamesFrame/Lucky numbers/play"
text "LuckGamesFrame/Lucky numbers/time" "Until 2023-11-21, 20:00"
# So does the link of a letter that he reads now.
press LuckGamesFrame/return
wait 0.5
press SecondMenuButton/more_btn
wait 0.5
developer
press MiniChatFrame/chat_btn
wait 0.5
type ChatInChannelFrame/input_edit "@link 1;24;numbers"
press ChatInChannelFrame/btn_send
wait 0.5
shown LuckGamesFrame
hidden LuckLotteryFrame
