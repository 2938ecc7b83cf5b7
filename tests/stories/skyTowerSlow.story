# On a slow connection nobody goes away between his order to climb and the answer that leads him to the floor.
hero level 60
passed 1080
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
slow 0.6
press SkyTowerFrame/start
wait 0.2
tap 580 905
wait 6
shown CampaignInfoFrame
