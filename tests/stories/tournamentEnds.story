# The champion of all servers goes home when his tournament ends, also if his last game was not needed any more.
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
time 5000
open WarfareFrame
wait 0.8
press WarfareFrame/attend
wait 0.5
press WarfareFrame/return
wait 0.5
time 593493
wait 2

# A champion who needs no further game may go, and look again.
open WarfareFrame
wait 0.8
press WarfareFrame/enter
wait 3
text WarfareHouseFrame/tips_rd WARFARE_CHAMPION
press WarfareHouseFrame/return
wait 10
hidden WarfareHouseFrame
time 261080
wait 2
time 1500
wait 2
open GlobalWarfareFrame
wait 2
press GlobalWarfareFrame/btn
wait 5
hidden GlobalWarfareHouseFrame/state1
press GlobalWarfareHouseFrame/return
wait 5
hidden GlobalWarfareHouseFrame
press GlobalWarfareFrame/btn
wait 5
shown GlobalWarfareHouseFrame
wait 150
hidden GlobalWarfareHouseFrame
hidden GlobalWarfareFrame/open
press GlobalWarfareFrame/return
wait 0.5
hidden ConfirmFrame
# all servers read that it was him, and can see how
press ActivityFrame/global_mode
wait 1
press GlobalWarfareFrame/rank
wait 0.5
text GlobalWarfareRankFrame/row1/name "Rowan"
press GlobalWarfareRankFrame/return
wait 0.5
press GlobalWarfareFrame/video
wait 0.5
text GlobalWarfareVideoFrame/row1/round "Round of 32"
