# The great dragon never falls. The hero inspires his pets, strikes, and gets up again.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press "OrdinaryActivityFrame/The great dragon/go_btn"
wait 1
sent C2G_ACTIVITY_TIME_INFO {}
press ActivityFrame/Record_btn
sent C2G_WORLDBOSS_DAMAGE_RANK {}
wait 0.5
shown KillRankListFrame
press KillRankListFrame/return
wait 0.5
press ActivityFrame/Enter_btn
wait 2
hidden MainMenuFrame
notice "//1;1;Go there//"
wait 9
press PublicNoticeFrame/content
tip STAY_ALREADY
hidden ActivityFrame
press BossSKillFrame/guwu
wait 0.5
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"worldbossInspire\": 10, \"worldBossFightCount\": 7}"}]}
text BossHPFrame/fights "Fights today: 7/40"
grey InspireSkillUpdateFrame/sure_btn
press InspireSkillUpdateFrame/sure_btn
tip FINAL_BOSS_TIPS7
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{}"}]}
press InspireSkillUpdateFrame/sure_btn
wait 1
text InspireSkillUpdateFrame/level "Lv.1:Attack and defence +10%"
back
wait 0.5
press BossSKillFrame/auto_btn
tip FINAL_BOSS_TIPS26 2
# on his way to the dragon he thinks of his lineup
tap 100 450
wait 2
press BossHPFrame/image
press BossSKillFrame/embattle_btn
wait 4
press EmbattleFrame/sure_btn
wait 1
press BossHPFrame/bottom_bg
wait 70
text BossHPFrame/fights "Fights today: 1/40"
press BossSKillFrame/restore_btn
wait 0.5
press BossWaiteFrame/sure_btn
wait 1
hidden BossSKillFrame/restore_bg
server G2C_RESULT {"code": 33108, "arguments": ["Una Dale"]}
text FinalBossTipsFrame/text "Una Dale strikes the dragon!"
server G2C_RESULT {"code": 33108, "arguments": ["Una Dale"]}
hidden FinalBossTipsFrame
server G2C_RESULT {"code": 33108, "arguments": ["Una Dale"]}
hidden FinalBossTipsFrame
press FinalBossLeaveButtonFrame/leave_btn
server G2C_RESULT {"code": 33108, "arguments": ["Ada Reed"]}
shown FinalBossTipsFrame/text
press ConfirmFrame/ok
wait 1
shown ActivityFrame
hidden FinalBossTipsFrame

# At midnight everybody is paid.
time 7000
wait 2
open MailFrame
