# Whoever stands at his best floor has none to skip to, until he begins anew.
hero level 60
hero VIP_level 12
passed 1080
keeps skyTower {"best": 7}
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
ready SkyTowerFrame/fastBtn
press SkyTowerFrame/fastBtn
sent C2G_SKY_GET_ALL_PRIZE {}
wait 0.5
grey SkyTowerFrame/fastBtn
press SkyTowerFrame/fastBtn
sent C2G_SKY_GET_ALL_PRIZE {}
tip RESULT_TOWER_NO_JUMP
press SkyTowerFrame/restart
press ConfirmFrame/ok
wait 0.5
ready SkyTowerFrame/fastBtn
