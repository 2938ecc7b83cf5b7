# On a slow connection whoever sets out for a fight, a war or a race waits for the answer: an impatient second tap starts
# nothing else, and no late answer leads back in.
hero level 40
game
open HorseRunBeforeFrame
wait 1
press HorseRunBeforeFrame/apply_btn
wait 0.6
press HorseRunBeforeFrame/return
wait 0.5
open ChampionFrame
wait 1
tap 320 800
wait 2
slow 0.8
press ChampionFrame/main_next_fighter
wait 0.8
tap 520 300
wait 1
hidden ChampionEnemyFrame
press ChampionFrame/enemy3
wait 0.5
press ChampionEnemyFrame/enemy_frame_fight
wait 0.5
press EmbattleFrame/sure_btn
wait 0.6
tap 520 300
wait 3
fought
wait 4
hidden ChampionEnemyFrame
press ChampionFrame/return
wait 0.5

# on Friday evening
time 251600
wait 3
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/richang
wait 0.6
press OrdinaryActivityFrame/checkBox2
wait 2
press "OrdinaryActivityFrame/War of the camps (Lv.35)/go_btn"
wait 2
press ActivityFrame/enter_btn
wait 1.4
tap 320 830
wait 1.6
press CampWarFrame/return
wait 3
hidden CampWarFrame

# the skills that a rider has just chosen come along
time 89600
wait 1
open HorseRunBeforeFrame
wait 2
press HorseRunBeforeFrame/apply_btn
wait 2
press HorseRunPrepareFrame/choose
wait 0.5
press HorseAwardFrame/Leap/box
press HorseAwardFrame/return
wait 0.6
press HorseRunPrepareFrame/finish
sent C2G_RUNRUNRUN_ENTER_MATCH {"skillList": [1, 3]}
wait 3
shown HorseRunMainFrame
