# In the secret land a riddle tells which monster is worth most.
hero level 50
game
time 510560
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press OrdinaryActivityFrame/checkBox2
wait 0.5
press "OrdinaryActivityFrame/The secret land (Lv.50)/go_btn"
wait 1
press ActivityFrame/Record_btn
wait 0.5
press CryptolaliaConditionRankFrame/return
wait 0.5
press ActivityFrame/Enter_btn
wait 2
slow 1
press CryptolaliaConditionMainFrame/guwu
wait 0.5
press ConfirmFrame/ok
press CryptolaliaConditionMainFrame/guwu
hidden ConfirmFrame
wait 6
press CryptolaliaConditionMainFrame/guwu
wait 0.5
question CRYPTOLALIACONDITION_CONTENT10 4
press ConfirmFrame/ok
slow 0
wait 100
press CryptolaliaConditionMainFrame/leave_btn
press ConfirmFrame/ok
wait 1
shown MainMenuFrame
