# Whoever waits at a friend's mine sees at once that he has left it, and can take it.
hero level 30
game
player Anna
hero level 30
game
player Rowan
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
player Anna
press SecondMenuButton/more_btn
wait 0.5
press SecondMenuFrame/relic
wait 0.8
press RelicOpenWelfareFrame/return
wait 0.5
press RelicFrame/relic_page1/relic_wnd5
wait 0.6
text MyRelicFrame/name1 "Rowan"
grey MyRelicFrame/attack_btn
player Rowan
press MyRelicFrame/defend_btn
wait 0.5
press ChampionPopFrame/leave_btn
wait 0.5
press ConfirmFrame/ok
wait 0.5
player Anna
ready MyRelicFrame/attack_btn
