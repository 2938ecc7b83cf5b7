# Whoever has the list of teams open sees one that is founded meanwhile; the list of squads tells when it is opened.
hero level 55
passed 1080
game
player Anna
hero level 55
passed 1080
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
hidden TeamFrame/Rowan
player Rowan
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.5
press TeamFrame/create
wait 4
press TeamMemberFrame/return
wait 0.5
player Anna
press TeamFrame/Rowan/join
player Rowan
question TEAM_APPLIED "Anna"
press ConfirmFrame/cancel
press SkyTowerFrame/return
wait 0.5
player Anna
press TeamFrame/return
wait 0.5
press SkyTowerFrame/return
wait 0.5
press SecondMenuFrame/social
wait 0.5
press FriendsFrame/zhandui
wait 0.3
press FriendsFrame/corpsList
wait 0.3
player Rowan
press SecondMenuFrame/social
wait 0.5
press FriendsFrame/zhandui
wait 0.3
press FriendsFrame/createCorps
wait 0.3
press FriendsFrame/create
type FriendsFrame/corps_name "Night Owls"
press FriendsFrame/found
wait 4
player Anna
press FriendsFrame/createCorps
press FriendsFrame/corpsList
wait 0.5
shown "FriendsFrame/Leader: Rowan/join"
