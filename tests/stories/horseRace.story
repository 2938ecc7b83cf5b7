# The mount race: the hero signs up days before, chooses his skills in the evening, and rides.
hero level 40
game
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press OrdinaryActivityFrame/checkBox2
wait 0.5
swipe 300 700 300 400
wait 1
swipe 300 700 300 400
wait 1
swipe 300 700 300 550
wait 1
press "OrdinaryActivityFrame/Mount race (Lv.40)/go_btn"
wait 0.8
sent C2G_RUNRUNRUN_CHECK_APPLY {}
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "39"}]}
grey HorseRunBeforeFrame/apply_btn
press HorseRunBeforeFrame/apply_btn
tip HORSE_RUN_TEXT25 40
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "40"}]}
ready HorseRunBeforeFrame/apply_btn
wait 0.6
twice HorseRunBeforeFrame/apply_btn
wait 0.5
text HorseRunBeforeFrame/apply_btn HORSE_RUN_TEXT38
time 341230
wait 1
press HorseRunBeforeFrame/apply_btn
wait 1
press HorseRunPrepareFrame/choose
wait 1
press HorseAwardFrame/Leap/box
wait 1
press HorseAwardFrame/return
wait 1
press HorseRunPrepareFrame/finish
wait 3
sent C2G_RUNRUNRUN_MAP_INDEX {}
wait 150
press HorseRunMainFrame/skill_icon1
wait 2
press HorseRunMainFrame/auto
tip HORSE_RUN_BY_ITSELF
grey HorseRunMainFrame/auto
# he hears at once that he has come in; what he has left serves nobody then
wait 35
tip HORSE_RUN_ARRIVED 8
press HorseRunMainFrame/auto
tip HORSE_RUN_ARRIVED 8
wait 185
hidden HorseRunPrepareFrame
shown HorseRunBeforeFrame
