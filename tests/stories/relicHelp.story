# A friend chases the thief out of a lost mine. Winning it back from the guards is still worth the reward.
hero level 30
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
press ChampionPopFrame/sure_btn
wait 0.8
press "EmbattleFrame/Velvet Bat"
wait 0.3
press "EmbattleFrame/Kite Dancer"
wait 0.3
press "EmbattleFrame/Marble Lion"
wait 0.3
press "EmbattleFrame/Opal Serpent"
wait 0.3
press EmbattleFrame/sure_btn
wait 0.8
time 13500
wait 1
press RelicTipsFrame/sure_btn
wait 0.5
press RelicFrame/record_btn
wait 0.8
press RelicDefendListFrame/row1/send
wait 0.5
press RelicFriendHelpFrame/Orrin/send
wait 1.5
tip "Orrin has beaten the thief in your mine. It is free now: Lost mines"
wait 30.5
text PublicNoticeFrame/noticeFrame/content "Orrin has beaten the thief in your mine. It is free now: Lost mines"
# nobody else need come
grey RelicFriendHelpFrame/Edda/send
press RelicFriendHelpFrame/Edda/send
tip RELIC_THIEF_GONE
press RelicFriendHelpFrame/return
wait 0.5
ready RelicDefendListFrame/row1/send
press RelicDefendListFrame/row1/send
wait 0.5
grey RelicFriendHelpFrame/Edda/send
press RelicFriendHelpFrame/return
wait 0.5
text RelicDefendListFrame/row1/taker MY_RELIC_TEXT9
press RelicDefendListFrame/row1/taker
wait 0.8
hidden MyRelicFrame/box
press MyRelicFrame/attack_btn
wait 0.8
press EmbattleFrame/sure_btn
wait 0.8
press RelicChooseFrame/sure_btn
wait 2
fought
wait 0.5
tip "Stamina potion x1"
press RelicTipsFrame/sure_btn
wait 0.5
press MyRelicFrame/return
wait 0.6
hidden RelicDefendListFrame/row1
