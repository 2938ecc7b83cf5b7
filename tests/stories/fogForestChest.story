# A chest of the fog forest tells what was in it.
hero level 60
forest 4
game
press SecondMenuButton/more_btn
press SecondMenuFrame/fogForest
wait 0.5
press FogForestMenuFrame/guide
wait 0.3
tap 60 480
wait 4
press ConfirmFrame/ok
wait 0.5
press FogForestTopFrame/marker1
sent C2G_FOG_FOREST_GET_PRIZE {"layer": 5}
wait 0.3
tip RESULT_FOREST_POINTS 20
