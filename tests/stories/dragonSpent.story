# Whoever has fought the dragon as often as he may reads it also where he leaves the fighting to his client.
hero VIP_level 2
time 5500
game
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press "OrdinaryActivityFrame/The great dragon/go_btn"
wait 1
press ActivityFrame/Enter_btn
wait 2
press BossSKillFrame/guwu
wait 0.5
server G2C_BOSS_EVENT {"event": 0, "inside": true, "openTime": 1700000000, "fights": 40}
grey InspireSkillUpdateFrame/sure_btn
back
wait 0.5
press BossSKillFrame/auto_btn
wait 0.5
server G2C_BOSS_EVENT {"event": 0, "inside": true, "openTime": 1700000000, "fights": 40}
grey BossAutoFightFrame/sure_btn
press BossAutoFightFrame/sure_btn
tip RESULT_BOSS_ENOUGH
hidden BossAutoFightFrame
# Shortly before midnight he may inspire his pets for the fights of the next day, and at midnight he can start anew.
online 480
press BossSKillFrame/guwu
wait 0.5
server G2C_BOSS_EVENT {"event": 0, "inside": true, "openTime": 1700000000, "fights": 40}
ready InspireSkillUpdateFrame/sure_btn
back
wait 0.5
press BossSKillFrame/auto_btn
server G2C_BOSS_EVENT {"event": 0, "inside": true, "openTime": 1700000000, "fights": 40}
grey BossAutoFightFrame/sure_btn
server G2C_BOSS_EVENT {"event": 0, "inside": true, "openTime": 1700006400}
ready BossAutoFightFrame/sure_btn
