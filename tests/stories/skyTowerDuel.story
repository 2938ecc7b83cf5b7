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

# He finds it also when somebody takes up his duel while he asks for the next floor.
press SkyTowerFrame/return
wait 0.5
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel3
press ChatInChannelFrame/legion_pk
press ChatInChannelFrame/return
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
slow 1
wait 2
press SkyTowerFrame/start
wait 0.3
shown LegionPKChatFrame
wait 8
press CampaignInfoFrame/return
wait 2
shown SkyTowerMapFrame/cur_layer
press SkyTowerMapFrame/return
wait 5
shown SkyTowerFrame/start
