hero level 60
passed 1080
game
open SkyTowerFrame
wait 0.5
press SkyTowerFrame/start
wait 2.5
press CampaignInfoFrame/fight
wait 60
press FightPrizeFrame/return
wait 5
server G2C_EXCITE_DATA {"exciteType": "singletower", "exciteData": [{"index": 3, "status": 1}]}
wait 4
