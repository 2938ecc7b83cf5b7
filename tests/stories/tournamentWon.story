# The best hero of all, whom no veteran can match, wins the tournament while he does something else, and his bet on himself.
hero level 100
pet 136 2000
pet 101 2000
pet 122 2000
pet 138 2000
pet 140 2000
pet 134 2000
game
press MainMenuFrame/embattle_btn
wait 0.5
press "EmbattleFrame/Ivory Tusk"
press EmbattleFrame/gear_btn
wait 0.5
press "GemPetArrayFrame/Marble Lion/auto_use"
wait 0.3
press GemPetArrayFrame/close_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
open OrdinaryActivityFrame
press OrdinaryActivityFrame/checkBox2
wait 0.5
swipe 300 700 300 400
wait 1
press "OrdinaryActivityFrame/Tournament/go_btn"
wait 1
time 5000
wait 2
press ActivityFrame/solo_mode
wait 0.8
press WarfareFrame/attend
wait 0.5
time 591300
wait 2
press WarfareFrame/bet
wait 0.5
press "WarfareBetFrame/Rowan/bet"
wait 0.5
press WarfareBetFrame/return
wait 0.5
time 2600
wait 3
press WarfareFrame/return
wait 0.5
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press OrdinaryActivityFrame/checkBox2
wait 0.5
swipe 300 700 300 400
wait 1
press "OrdinaryActivityFrame/Tournament/go_btn"
wait 1
press ActivityFrame/ranks
wait 0.5
shown "WarfarePreRankFrame/Rowan"
text "WarfarePreRankFrame/Rowan/title" WARFARE_GUANJUN
press WarfarePreRankFrame/return
wait 0.5
press ActivityFrame/return
wait 0.5
open FriendsFrame
press FriendsFrame/youjian
wait 0.5
press FriendsFrame/youjian_page/row2
text MailFrame/title "Your bet"
wait 0.4
press MailFrame/get_btn
wait 0.4
hidden MailFrame
