# The captain leaves the team before the fight: the hero leads it now, and the floor waits for him in its hall.
hero level 55
passed 1080
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/row1/join
wait 0.5
press SkyTowerFrame/team
wait 0.3
press TeamMemberFrame/start_btn
wait 5
shown CampaignInfoFrame
server G2C_TEAM {"members": [{"id": $hero, "name": "Rowan", "word": 2}, {"id": 900001, "name": "Alder", "word": 2}], "teamState": 1}
wait 0.3
hidden CampaignInfoFrame
shown SkyTowerMapFrame
