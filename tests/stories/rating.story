# The player rates the game on its official page, and is thanked once he is back.
setting OfficialUrl https://example.invalid/sixfold
setting IsShopAppComment on
game
# a realm that has such a page offers it
server G2C_WELFARE_OUT {"outList": []}
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/welfar
wait 1
swipe 500 107 100 107
wait 1
press WelfareGetFrame/ShopAppraiseWindow
wait 0.3
shown WelfareGetFrame/go
press WelfareGetFrame/FBAppraiseWindow
wait 0.3
resume
sent nothing
press WelfareGetFrame/FBAppraiseWindow_page/go
resume
sent C2G_PLAT_DAILY_SHARE {"platKey": "FanScore"}
wait 0.2
resume
sent nothing
press WelfareGetFrame/return
wait 0.6
# nobody is asked twice
open WelfareGetFrame
wait 0.5
hidden WelfareGetFrame/FBAppraiseWindow
# the first player that he has invited brings a letter with diamonds
press WelfareGetFrame/InviteWindow
wait 0.3
time 172800
wait 1.5
press WelfareGetFrame/InviteWindow
wait 0.3
text WelfareGetFrame/progress "1/5"
press WelfareGetFrame/goals
wait 0.4
shown AchievementFrame/row1/finished
press AchievementFrame/row2/touch
wait 0.2
shown AchievementFrame/row2/prizes_bg
press AchievementFrame/row3/touch
wait 0.2
hidden AchievementFrame/row2/prizes_bg
text AchievementFrame/row3/words "Rewards: Everybody reads your name in the world chat."
# how far he is with a goal is the server's word
server G2C_AMBASSADOR {"invited": 4, "achievements": [{"finish": true, "need": 1, "invited": 4}, {"finish": false, "need": 7, "invited": 3}]}
wait 0.2
text WelfareGetFrame/progress "3/7"
# and the inviter hears of each who comes because of him
neighbour Maple C2G_PAY {"offer": 1}
neighbour Maple C2G_AMBASSADOR_INVITEE {"index": "$hero"}
wait 1
tip RESULT_INVITER_JOINED "Maple"
# a crowd of them is one line a minute
neighbour Hazel C2G_PAY {"offer": 1}
neighbour Hazel C2G_AMBASSADOR_INVITEE {"index": "$hero"}
neighbour Linden C2G_PAY {"offer": 1}
neighbour Linden C2G_AMBASSADOR_INVITEE {"index": "$hero"}
wait 61
tip RESULT_INVITERS_JOINED 2
