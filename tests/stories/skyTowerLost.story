# Whoever loses on a floor of the sky tower sees it again, and can try once more.
hero level 60
game
open SkyTowerFrame
wait 0.6
press SkyTowerFrame/autoStartBtn
wait 1500
press FightLostFrame/return
wait 1.5
shown CampaignInfoFrame/fight
