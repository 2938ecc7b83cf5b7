hero level 60
game
open SkyTowerFrame
wait 0.5
press SkyTowerFrame/start
wait 3
press CampaignInfoFrame/return
wait 0.5
