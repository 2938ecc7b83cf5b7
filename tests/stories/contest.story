# Players of several servers compete for who buys the most diamonds; their places bring rewards by mail.
game
time 432000
wait 1.5
open AllActivityFrame
wait 0.5
swipe 600 130 40 130
wait 1
swipe 600 130 40 130
wait 1
press AllActivityFrame/menu10
sent C2G_RECHARGE_SERVERS_PRICE {}
wait 0.3
press AllActivityFrame/return
wait 0.5
press MainTopFrame/gold_bg
wait 0.4
press PayFrame/buy5
wait 0.5
press PayFrame/return
wait 0.5
# the edge of the map has little room: the pets' wishes come first
server G2C_PET_PUSH_EVENT {}
server G2C_PET_BREAK_OUT_EVENT {}
wait 0.5
press MainMenuPushFrame3/rechargeRank_bg
wait 0.5
text RechargeRankFrame/own_rank ALL_ACTIVITY_CONTENT14 1
press RechargeRankFrame/return
wait 0.5
# another server may name it by its key alone, number no places, and name players without a number from numbered servers
server G2C_RECHARGE_OFFERS {"offers": [{"key": "rechargeRankInAllServer", "reached": 77, "places": [{"name": "Ida", "server": "1"}, {"roleId": $hero}]}]}
open RechargeRankFrame
wait 0.5
text RechargeRankFrame/own_amount JINGSHI_WODEGOUMAI 77
text RechargeRankFrame/own_rank ALL_ACTIVITY_CONTENT14 2
text RechargeRankFrame/Ida/server "Practice realm"
press RechargeRankFrame/return
wait 0.5
# it ends while he is away
time 1209600
wait 1.5
open FriendsFrame
wait 0.5
press FriendsFrame/youjian
wait 0.4
press FriendsFrame/youjian_page/row2
wait 0.4
text MailFrame/context "Here is what you have earned with your place in the contest. Thank you!"
