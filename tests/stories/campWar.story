# The war of the camps. An hour before it begins nobody comes in.
hero level 80
game
time 247600
wait 1
open OrdinaryActivityFrame
press OrdinaryActivityFrame/checkBox2
wait 0.3
press "OrdinaryActivityFrame/War of the camps (Lv.35)/go_btn"
wait 0.5
text ActivityFrame/time "Begins in 00:59:58"
shown ActivityFrame/won2
press ActivityFrame/enter_btn
tip HUODONGWEIKAIQI

# Then the hero enters, and the camp that needs him more takes him.
time 4000
wait 6
text ActivityFrame/time CAMPWAR_KAIQISHIJIAN "Fri, 20:00-20:30 server time"
hidden ActivityFrame/won2
shown ActivityFrame/enter_glow
press ActivityFrame/enter_btn
sent C2G_ZHENXING_ENTER {}
wait 1
text CampWarFrame/nw_count CAMPWAR_NVWANGZHENYING 8
text CampWarFrame/own_point "0"
hidden CampWarFrame/wins_btn

# Inspired pets, of which one is barred, fight somebody of the other camp.
press CampWarFrame/guwu_btn
text CampWarInspireFrame/price_title PRICE_TITLE
twice CampWarInspireFrame/sure_btn
wait 0.6
text CampWarInspireFrame/level "Lv.1:Attack and defence +10%"
press CampWarInspireFrame/sure_btn
wait 0.3
ready CampWarInspireFrame/sure_btn
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"zhenxingInspire\": 10}"}]}
grey CampWarInspireFrame/sure_btn
press CampWarInspireFrame/sure_btn
tip FINAL_BOSS_TIPS7
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"zhenxingInspire\": 2}"}]}
press CampWarInspireFrame/close_btn
text CampWarFrame/guwu_level "Lv2"
server G2C_CAMPAIGN_ARRAY {"queueType": 2, "pets": [101, 136, 122, 133, 138, 140]}
press CampWarFrame/prepare_btn
wait 0.5
press "EmbattleFrame/Honey Badger"
tip SKYTOWER_BUXIAJINZHI
press EmbattleFrame/sure_btn
wait 0.5
# who keeps his place in the arena
sent C2G_CAMPAIGN_ARRAY {"pets": [101, 136, 122, 138, 140, 133]}
wait 1
text CampWarFrame/prepare_btn "Withdraw   "
wait 9
press FightTimeFrame/auto_btn
wait 100
press FightPkPrizeFrame/return
wait 3
text CampWarFrame/winCount CAMPWAR_LIANSHENG 1
text CampWarFrame/own_point "10"
press CampWarFrame/prepare_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 110
press FightPkPrizeFrame/return
wait 3
text CampWarFrame/winCount CAMPWAR_LIANSHENG 2
text CampWarFrame/own_point "22"

# Whoever withdraws loses his streak.
press CampWarFrame/prepare_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 1
press CampWarFrame/prepare_btn
question CAMPWAR_QUXIAOLIANSHA
press ConfirmFrame/ok
wait 0.3
text CampWarFrame/winCount CAMPWAR_LIANSHENG 0

# Many victories tire the pets.
server G2C_ZHENXING_UPDATE {"nwInfo": {"point": 40}, "mvInfo": {"point": 30}, "myInfo": {"mySide": 1, "kill": 5}}
text CampWarFrame/nw_point "x40"
press CampWarFrame/wins_btn
wait 0.5
press CampWarWinsFrame/sure_btn
wait 0.5

# The points buy things, also when the war is over.
time 1800
wait 6
hidden CampWarFrame
press ActivityFrame/shop_btn
wait 0.5
text CampWarExchangeFrame/point "22"
press "CampWarExchangeFrame/Pet biscuit/buy_btn"
wait 0.5
press NpcItemDealFrame/sure_btn
wait 0.5
text CampWarExchangeFrame/point "20"
press "CampWarExchangeFrame/Fox charm/buy_btn_refusal"
tip JIFENBUZU
press CampWarExchangeFrame/return
wait 0.5
press ActivityFrame/record_btn
wait 0.5
shown CampWarHistoryFrame/row4
