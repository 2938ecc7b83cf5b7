# The fog forest: a guardian falls, the light shows the right door, and the next layer waits behind it until midnight.
hero level 60
game
press SecondMenuButton/more_btn
press SecondMenuFrame/fogForest
wait 0.5
grey FogForestMenuFrame/guide
press FogForestMenuFrame/guide
tip KILL_BOSS_AND_USE_SKILL
tap 320 540
wait 2
press PrepareFightFrame/place2
wait 0.5
press "EmbattleFrame/Ash Fox"
press "EmbattleFrame/Kite Dancer"
press "EmbattleFrame/Velvet Bat"
press "EmbattleFrame/Marble Lion"
press "EmbattleFrame/Opal Serpent"
press EmbattleFrame/sure_btn
wait 0.5
# nor does he buy stamina for that
server G2C_HERO_INFO {"changed": [{"name": "power", "value": "0"}]}
grey PrepareFightFrame/start
press PrepareFightFrame/start
tip NO_PET_YOU_CAN_NOT_FIGHT
server G2C_HERO_INFO {"changed": [{"name": "power", "value": "100"}]}
press PrepareFightFrame/place1
wait 0.5
press "EmbattleFrame/Ash Fox"
press "EmbattleFrame/Marble Lion"
press "EmbattleFrame/Oak Stag"
press EmbattleFrame/sure_btn
wait 0.5
press PrepareFightFrame/start
wait 3
fought
wait 1
tip RESULT_FOREST_POINTS 6
hidden FogForestTopFrame/door3
ready FogForestMenuFrame/guide
press FogForestMenuFrame/guide
wait 0.2
shown FogForestTopFrame/door1

tap 60 480
wait 1.4
text FogForestTopFrame/riddle "A day has one morning. How many evenings?"
wait 3.6
text FogForestTopFrame/riddle "Six sisters share three beds evenly. How many sleep in each?"

# A newer server knows layers beyond this client's.
hidden SceneChangeEffectFrame/turnEffect
server G2C_FOG_FOREST {"record": {"inside": true, "layer": 31}}
# no door has led there
shown SceneChangeEffectFrame/turnEffect
server G2C_FOG_FOREST_BOSS {}
wait 0.5
text PrepareFightFrame/title ENTER_FOG_FOREST 31
shown PrepareFightFrame/enemy1
press PrepareFightFrame/return
wait 0.5

time 86400
wait 1.5
tip RESULT_FOREST_NEW_DAY
press FogForestMenuFrame/guide
tip KILL_BOSS_AND_USE_SKILL
press FogForestMenuFrame/leave
press ConfirmFrame/ok
wait 0.5
shown MainMenuFrame
hidden FogForestTopFrame
