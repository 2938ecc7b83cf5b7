# Who is no beginner in the mines any more can lose one, though all his pets defend it. He reads how, and wins it back.
hero level 50
keeps relicMiner {"since": 1}
game
time 85000
wait 1
press SecondMenuButton/more_btn
wait 0.5
press SecondMenuFrame/relic
wait 0.8
press RelicOpenWelfareFrame/return
wait 0.5
press RelicFrame/relic_page1/relic_wnd1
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
wait 0.5
time 30000
wait 2
tip RESULT_RELIC_LOST "Ada Rowe"
press RelicTipsFrame/sure_btn
wait 0.5
press RelicFrame/return
wait 0.5
text MiniChatFrame/chat/last RESULT_RELIC_LOST "Ada Rowe"
press SecondMenuFrame/relic
wait 0.8
press RelicFrame/record_btn
wait 0.5
text RelicDefendListFrame/row1/taker "Ada Rowe"
press RelicDefendListFrame/row1/bg
wait 0.5
shown RelicDefendRecordFrame
back
wait 0.5
press RelicDefendListFrame/row1/taker
wait 0.8
press MyRelicFrame/attack_btn
wait 0.8
press EmbattleFrame/sure_btn
wait 0.8
press RelicChooseFrame/sure_btn
wait 2
fought
wait 0.5
tip "Purse of coins x2"
press RelicTipsFrame/sure_btn
