# In the secret land a riddle tells which monster is worth most.
hero level 50
game
time 510385
wait 25
# What is open for half an hour is told before what stays.
text PublicNoticeFrame/noticeFrame/content "The secret land is open, for half an hour! Calendar, Weekly"
online 150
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
text CryptolaliaConditionMainFrame/question "He has a hat and no head, and you had better not eat him."
text CryptolaliaConditionMainFrame/word4 ""
tap 459 481
wait 3
fought
wait 3
text CryptolaliaConditionMainFrame/question "He has a hat and no head, and you had better not eat him."
text CryptolaliaConditionMainFrame/word4 ""
slow 1
press CryptolaliaConditionMainFrame/guwu
wait 0.5
press ConfirmFrame/ok
press CryptolaliaConditionMainFrame/guwu
hidden ConfirmFrame
wait 6
press CryptolaliaConditionMainFrame/guwu
wait 0.5
question CRYPTOLALIACONDITION_CONTENT10 4 10
press ConfirmFrame/ok
slow 0
wait 100
ready CryptolaliaConditionMainFrame/guwu
server G2C_BOSS_EVENT {"event": 2, "inside": true, "inspire": 10, "inspireUntil": 99999999999}
grey CryptolaliaConditionMainFrame/guwu
press CryptolaliaConditionMainFrame/guwu
tip CRYPTOLALIACONDITION_CONTENT17
press CryptolaliaConditionMainFrame/leave_btn
wait 1
shown ActivityFrame
