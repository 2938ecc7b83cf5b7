# A mine that its defenders hold against a raider until it is exhausted. What it has yielded comes by mail.
hero level 28
game
press SecondMenuButton/more_btn
wait 0.5
press SecondMenuFrame/relic
wait 0.8
press RelicOpenWelfareFrame/return
wait 0.5
press RelicFrame/relic_page1/relic_wnd5
wait 0.6
press MyRelicFrame/attack_btn
wait 0.8
press EmbattleFrame/sure_btn
wait 0.8
press RelicChooseFrame/sure_btn
wait 2
fought
wait 1
press RelicTipsFrame/sure_btn
wait 0.5
press MyRelicFrame/defend_btn
wait 0.5
time 14500
wait 0.5
tip RESULT_RELIC_DONE
hidden ChampionPopFrame
hidden MyRelicFrame
text RelicTipsFrame/content RELIC_TIPS1
press RelicTipsFrame/sure_btn
wait 0.5
grey RelicFrame/my_relic_btn
open FriendsFrame
press FriendsFrame/youjian
wait 0.4
press FriendsFrame/youjian_page/row1
text MailFrame/title "Your mine is exhausted"
wait 0.4
press MailFrame/get_btn
wait 0.5
tip "Coins x2580"
