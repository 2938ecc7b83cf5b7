# A friend who is called for help while the lost mine is still protected comes as soon as that ends.
hero level 30
game
player Anna
hero level 60
pet 101 60
pet 122 60
pet 138 60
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
wait 0.5
press MyRelicFrame/return
online 660
player Anna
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
player Rowan
wait 0.5
press RelicTipsFrame/sure_btn
wait 0.5
press RelicFrame/record_btn
wait 0.8
press RelicDefendListFrame/row1/send
wait 0.5
# in the legion, too, other players stand first
press RelicFriendHelpFrame/menu2
wait 0.5
text RelicFriendHelpFrame/row1/name "Anna"
press RelicFriendHelpFrame/menu1
wait 0.5
press RelicFriendHelpFrame/Orrin/send
wait 0.3
tip RESULT_RELIC_HELP_SAFE "Orrin" 10
grey RelicFriendHelpFrame/Orrin/send
wait 595.5
text PublicNoticeFrame/noticeFrame/content "Orrin has beaten the thief in your mine. It is free now: Lost mines"
