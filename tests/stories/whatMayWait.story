# What the hero may leave for later bears a red dot until he has looked; the way there leads to it.
game
wait 1
shown MainMenuFrame/beibao_btn/btnTips
press MainMenuFrame/beibao_btn
wait 0.6
shown ItemBeiBaoFrame/menu2/btnTips
press ItemBeiBaoFrame/menu2
wait 0.6
hidden ItemBeiBaoFrame/menu2/btnTips
shown "ItemBeiBaoFrame/Chest of choice/batch_btn/btnTips"
press ItemBeiBaoFrame/return
wait 0.6
hidden MainMenuFrame/beibao_btn/btnTips

# whoever saves his points is told once what they buy
press SecondMenuButton/more_btn
wait 0.5
hidden SecondMenuFrame/jingjichang/btnTips
server G2C_HERO_INFO {"changed": [{"name": "JJCPoint", "value": "200"}]}
wait 0.3
shown SecondMenuFrame/jingjichang/btnTips
press SecondMenuFrame/jingjichang
wait 5
press ChampionFrame/main_store_btn
wait 0.5
press ChampionStoreFrame/return
wait 0.5
hidden ChampionFrame/main_store_btn/btnTips
server G2C_HERO_INFO {"changed": [{"name": "JJCPoint", "value": "400"}]}
wait 0.5
hidden ChampionFrame/main_store_btn/btnTips
press ChampionFrame/return
wait 0.5

# so is who walks though he has a mount, and who has not climbed the tower today
shown SecondMenuFrame/mounts/btnTips
press SecondMenuFrame/mounts
wait 0.5
shown MountsFrame/ride/btnTips
press MountsFrame/return
wait 0.5
hidden SecondMenuFrame/mounts/btnTips
shown SecondMenuFrame/skyTower/btnTips
press SecondMenuFrame/skyTower
wait 1
press SkyTowerFrame/return
wait 1
hidden SecondMenuFrame/skyTower/btnTips
# past midnight
online 7200
wait 1
shown SecondMenuFrame/skyTower/btnTips
