# Midnight leads a hero who stands before a fight back to the foot of the tower.
hero level 60
passed 1080
game
open SkyTowerFrame
wait 0.6
press SkyTowerFrame/start
wait 2.5
press CampaignInfoFrame/fight
wait 2
fought
wait 10
press SkyTowerFrame/start
wait 2.5
shown CampaignInfoFrame
time 86400
wait 4
hidden CampaignInfoFrame
press SkyTowerFrame/start
sent C2G_DAILY_ENTER_FLOOR {"index": 6}
wait 2.5
shown CampaignInfoFrame
