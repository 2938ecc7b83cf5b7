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
# the list of prizes begins at the first that he has not had yet
server G2C_EXCITE_DATA {"exciteType": "singlejjc", "exciteData": [{"index": 1, "status": 2}, {"index": 2, "status": 2}, {"index": 3, "status": 2}, {"index": 4, "status": 2}, {"index": 5, "status": 2}, {"index": 6, "status": 2}, {"index": 7, "status": 1}]}
open ChampionStoreFrame
press ChampionStoreFrame/menu2
wait 0.3
text ChampionStoreFrame/row1/title TITLE_TIP_ENTER_GET 40

# whoever cannot use a thing yet knows so before he pays
server G2C_HERO_INFO {"changed": [{"name": "JJCPoint", "value": "900"}]}
press ChampionStoreFrame/menu1
wait 1
press "ChampionStoreFrame/Aurora Boots/buy_btn"
question "Exchange: 400 points for Aurora Boots?#brNeeds level: 60"
press ConfirmFrame/cancel
sent nothing
