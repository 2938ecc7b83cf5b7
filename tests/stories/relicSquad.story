# A squad fights for a mine: the companion begins, and the hero steps in behind him.
hero level 30
game
press SecondMenuButton/more_btn
press SecondMenuFrame/social
wait 0.5
press FriendsFrame/zhandui
wait 0.3
press FriendsFrame/create
type FriendsFrame/corps_name "Night Owls"
press FriendsFrame/found
wait 5
press FriendsFrame/applyList
wait 0.3
press FriendsFrame/row1/agree
wait 0.5
press FriendsFrame/return
wait 0.5
press SecondMenuFrame/relic
wait 0.8
press RelicOpenWelfareFrame/return
wait 0.5
press RelicFrame/relic_page1/relic_wnd2
wait 0.6
press MyRelicFrame/attack_btn
wait 0.8
press RelicTeamFightFrame/change_btn1
wait 0.3
press RelicTeamFightFrame/lineup1
wait 0.5
text PlayerDefenseQueueFrame/power "Power:3090"
press PlayerDefenseQueueFrame/close_btn
wait 0.5
press RelicTeamFightFrame/fight_btn
wait 0.5
press RelicChooseFrame/sure_btn
wait 4
press FightTimeFrame/auto_btn
wait 25
wait 100
press WarfareTeamAccountFrame/return
wait 2
press RelicTipsFrame/sure_btn
wait 0.5
shown MyRelicFrame/defend_btn
