# The cat takes diamonds and gives some back. Its reels stop one after the other.
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/luck
wait 0.5
swipe 300 800 300 200
wait 1.5
press "LuckGamesFrame/Fortune cat/play"
wait 0.5
text LuckyCatFrame/tier LUCKYCAT_TXT4 1 2
press LuckyCatFrame/draw
question LUCKYCAT_TXT12 20
press ConfirmFrame/ok
sent C2G_FORTUNE_CAT_GET_DATA {}
wait 0.5
press LuckyCatFrame/return
shown LuckyCatFrame
wait 4
sent C2G_LUCK_READ
text LuckyCatFrame/tier LUCKYCAT_TXT4 1 1
server G2C_FORTUNE_CAT_DATA {"diamonds": 7}
wait 2.1
tip LUCKYCAT_TXT10 7
press LuckyCatFrame/rules
wait 0.5
press BossExplainFrame/close_btn
wait 0.5

# A battle begins while the reels turn. After it they show what was won, and the next draw may come.
server G2C_FORTUNE_CAT_DATA {"diamonds": 300}
wait 1
fight 1001
wait 1
fought
wait 3
shown LuckyCatFrame
press LuckyCatFrame/draw
press ConfirmFrame/ok
sent C2G_FORTUNE_CAT_GET_DATA {}
