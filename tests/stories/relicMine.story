# A relic mine: taken from its guards, lost to somebody stronger, and left again once it is won back.
hero level 30
pet 122 45
pet 138 45
game
press SecondMenuButton/more_btn
wait 0.5
press SecondMenuFrame/relic
wait 0.8
shown RelicOpenWelfareFrame
press RelicOpenWelfareFrame/return
wait 0.5
grey RelicFrame/my_relic_btn
press RelicFrame/my_relic_btn
tip RELIC_NO_MINE
press RelicFrame/relic_page1/relic_wnd2
wait 0.6
press MyRelicFrame/attack_btn
wait 0.8
press EmbattleFrame/sure_btn
wait 0.8
press RelicChooseFrame/sure_btn
wait 3
press FightTimeFrame/auto_btn
wait 100
text WarfareTeamAccountFrame/title REILC_TEAM_CONTENT9
press WarfareTeamAccountFrame/return
wait 2
press RelicTipsFrame/sure_btn
wait 0.5
# only one pet defends it
press MyRelicFrame/defend_btn
wait 0.5
back
wait 0.5
hidden ChampionPopFrame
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
press ChampionPopFrame/leave_btn
wait 0.5
question RELIC_TIPS1
time 16000
wait 3
hidden ConfirmFrame
hidden ChampionPopFrame
text RelicTipsFrame/content RELIC_TIPS1
press RelicTipsFrame/sure_btn
wait 0.5
grey RelicFrame/my_relic_btn
press RelicFrame/record_btn
wait 0.8
press RelicDefendListFrame/row1/send
wait 0.5
press RelicFriendHelpFrame/row1/send
wait 0.5
grey RelicFriendHelpFrame/row1/send
wait 3
press RelicFriendHelpFrame/return
wait 0.5
press RelicDefendListFrame/row1/bg
wait 0.5
press RelicDefendRecordFrame/return
wait 0.5
press RelicDefendListFrame/row1/taker
wait 0.8
shown MyRelicFrame/box
press MyRelicFrame/attack_btn
wait 0.8
press EmbattleFrame/sure_btn
wait 0.8
press RelicChooseFrame/item_bg2
press RelicChooseFrame/sure_btn
wait 3
wait 110
press WarfareTeamAccountFrame/return
wait 2
press RelicTipsFrame/sure_btn
wait 0.5
press MyRelicFrame/defend_btn
wait 0.5
press ChampionPopFrame/leave_btn
wait 0.5
question RELIC_TIPS1
press ConfirmFrame/ok
wait 1
hidden RelicTipsFrame
hidden RelicDefendListFrame/row1
# when he loses one later, he hears of it again
server G2C_RELIC_MINE_MY {"place": {"relicAreaID": 1, "relicID": 2}}
wait 0.5
press RelicTipsFrame/sure_btn
wait 0.5
server G2C_RELIC_MINE_MY {}
wait 0.5
text RelicTipsFrame/content RELIC_TIPS1
