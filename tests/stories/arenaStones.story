# The arena's rewards bear a dot as long as its points buy a star stone today.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/jingjichang
wait 5
hidden ChampionFrame/main_store_btn/btnTips
server G2C_HERO_INFO {"changed": [{"name": "JJCPoint", "value": "200"}]}
wait 0.3
shown ChampionFrame/main_store_btn/btnTips
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"itemMgrCountLimit\": {\"999909\": 3}}"}]}
wait 0.3
hidden ChampionFrame/main_store_btn/btnTips

# What his rank has earned while he was away is there as well when he goes straight to what it buys.
press ChampionFrame/return
wait 0.5
time 86400
wait 3
open ChampionStoreFrame
wait 0.5
text ChampionStoreFrame/points "56"
press ChampionStoreFrame/return
wait 0.5
# whoever cannot use a thing yet knows so before he pays
server G2C_HERO_INFO {"changed": [{"name": "JJCPoint", "value": "900"}]}
open ChampionStoreFrame
wait 1
text "ChampionStoreFrame/Aurora Boots/tips" "Speed+13.20% Needs level:60"
