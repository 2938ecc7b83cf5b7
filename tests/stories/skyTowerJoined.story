# The hero asks to join a team, and climbs alone until its captain takes him in: that leads him out of the tower's floor.
hero level 60
passed 1080
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Hazel C2G_TEAM_JOIN {"activity": 1}
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/Hazel/join
wait 0.5
press TeamFrame/return
wait 0.5
press SkyTowerFrame/start
wait 0.5
neighbour Hazel C2G_TEAM_ANSWER {"id": $hero, "result": 1}
wait 4
hidden SkyTowerMapFrame
shown TeamMemberFrame
press TeamMemberFrame/leave_btn
wait 0.3
press TeamMemberFrame/return
wait 0.3

# The same while he chooses his pets: the editor goes, too.
press SkyTowerFrame/team
wait 0.5
press TeamFrame/Hazel/join
wait 0.5
press TeamFrame/return
wait 0.5
ready SkyTowerFrame/start
press SkyTowerFrame/start
wait 3
press CampaignInfoFrame/pet1
wait 0.5
shown EmbattleFrame
neighbour Hazel C2G_TEAM_ANSWER {"id": $hero, "result": 1}
wait 4
hidden EmbattleFrame
shown TeamMemberFrame
press TeamMemberFrame/leave_btn
wait 0.3
press TeamMemberFrame/return
wait 0.3

# The same while he fights there.
press SkyTowerFrame/team
wait 0.5
press TeamFrame/Hazel/join
wait 0.5
press TeamFrame/return
wait 0.5
press SkyTowerFrame/start
wait 3
press CampaignInfoFrame/fight
wait 4
neighbour Hazel C2G_TEAM_ANSWER {"id": $hero, "result": 1}
fought
wait 4
hidden SkyTowerMapFrame
shown TeamMemberFrame
