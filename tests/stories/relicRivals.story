# Two players want the same mine: the second one sees who has won it, and takes it once it is no longer safe.
hero level 40
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Hazel C2G_RELIC_MINE_AREA {"relicAreaID": 1}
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
neighbour Hazel C2G_RELIC_MINE_FIGHT {"place": {"relicAreaID": 1, "relicID": 5}, "fightList": [0], "produceType": 1}
press RelicChooseFrame/sure_btn
tip RESULT_RELIC_LOCKED
neighbour Hazel C2G_FIGHT_FAST_END
neighbour Hazel C2G_FIGHT_LEAVE
wait 2
text MyRelicFrame/name1 "Hazel"
grey MyRelicFrame/attack_btn
press MyRelicFrame/attack_btn
tip MY_RELIC_TEXT12
time 700
wait 1.1
ready MyRelicFrame/attack_btn
press MyRelicFrame/attack_btn
wait 0.8
press EmbattleFrame/sure_btn
wait 0.8
twice RelicChooseFrame/sure_btn
wait 2
fought
wait 1
press RelicTipsFrame/sure_btn
wait 0.5
text MyRelicFrame/name1 "Rowan"

# Nobody holds two.
press MyRelicFrame/return
wait 0.5
press RelicFrame/relic_page1/relic_wnd4
wait 0.6
grey MyRelicFrame/attack_btn
press MyRelicFrame/attack_btn
tip RELIC_TIPS13
