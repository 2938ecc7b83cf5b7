# A battle breaks in while the hero climbs to a floor. He stands there after it, and finds the way out.
hero level 60
passed 1080
game
open SkyTowerFrame
wait 0.6
press SkyTowerFrame/start
sent C2G_DAILY_ENTER_FLOOR {"index": 6}
wait 0.5
fight 1001
wait 1
fought
wait 3
shown SkyTowerMapFrame/cur_layer
press SkyTowerMapFrame/return
wait 3
shown SkyTowerFrame/start
