# The game begins while the hero still looks through his pets' gear. He comes back to the arena, also before the server
# has told him how things stand there.
hero level 60
pet 136 60
pet 101 60
pet 122 60
pet 138 60
pet 140 60
game
time 5000
open WarfareFrame
wait 0.8
press WarfareFrame/attend
wait 0.5
time 591793
wait 8
press WarfareFrame/enter
wait 4
press EmbattleFrame/gear_btn
wait 30
press FightTimeFrame/auto_btn
wait 100
slow 2
press WarfareAccountFrame/return
wait 1
shown WarfareHouseFrame
hidden EmbattleFrame
hidden GemPetArrayFrame

# Whoever has won a match waits for the next one, but for the champion.
slow 0
wait 3
server G2C_WUDOU_PREPARE {"matchRound": 3, "myWinCount": 2}
text WarfareHouseFrame/tips_rd WARFARE_DENGDAIZHUNBEI
grey WarfareHouseFrame/ready
server G2C_WUDOU_PREPARE {"matchRound": 2, "myWinCount": 2}
text WarfareHouseFrame/tips_rd WARFARE_CHAMPION
