# On a slow connection nobody goes away between his order to climb and the answer that leads him to the floor.
hero level 60
hero VIP_level 12
passed 1080
keeps skyTower {"best": 5}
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
press CampaignInfoFrame/return
wait 0.5
press SkyTowerMapFrame/return
wait 5

# Nor does the answer to an older choice take back who learns.
press SkyTowerFrame/title_1
press SkyTowerFrame/fastBtn
wait 0.2
press SkyTowerFrame/title_2
wait 2
shown SkyTowerFrame/image_2
