# On a line that answers after twelve seconds, whoever has given up and gone elsewhere is not taken along.
hero level 60
passed 1080
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
slow 6
press SkyTowerFrame/start
wait 11
tip SERVER_SILENT
press SkyTowerFrame/return
wait 13
hidden SkyTowerMapFrame
shown MainMenuFrame

open GlobalLadderFrame
wait 13
press GlobalLadderFrame/go
wait 11
press GlobalLadderFrame/return
wait 0.5
press MainMenuFrame/beibao_btn
wait 5
shown ItemBeiBaoFrame

# Whoever goes to his match in a tournament is told so, too.
slow 0
game
time 5000
open WarfareFrame
wait 0.8
press WarfareFrame/attend
wait 0.5
time 591793
wait 8
slow 6
press WarfareFrame/enter
wait 11
tip SERVER_SILENT
