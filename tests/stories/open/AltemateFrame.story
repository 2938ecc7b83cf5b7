hero level 70
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/reserve_btn
press ConfirmFrame/ok
wait 0.5
press "AltemateFrame/Oak Stag"
press "AltemateFrame/Ivory Tusk"
wait 1
