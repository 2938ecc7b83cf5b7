# What belongs to the arena: its best players, who defends the hero, the store, and a ticket for one more fight.
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/jingjichang
wait 1
tap 320 800
wait 2
press ChampionFrame/main_rank_btn
wait 0.5
press "ChampionRankFrame/Odette Thorn"
wait 0.5
text PlayerAllInfoFrame/name "Odette Thorn"
press PlayerAllInfoFrame/return
wait 0.4
press ChampionRankFrame/return
wait 0.4
press ChampionFrame/main_show_defence_btn
wait 0.4
press ChampionPopFrame/sure_btn
wait 0.5
# the lineup begins with those who defend him already; it must not end up empty
press EmbattleFrame/pet5
press EmbattleFrame/pet4
press EmbattleFrame/pet3
press EmbattleFrame/pet2
press EmbattleFrame/pet1
press EmbattleFrame/sure_btn
tip CHAMPION_DEFENCE_NULL
press EmbattleFrame/return
wait 0.5

# The rank that is worth something next leads to its prize.
press ChampionFrame/tips_bg
wait 0.5
grey ChampionStoreFrame/row1/get
press ChampionStoreFrame/menu1
grey ChampionStoreFrame/row1/buy_btn
# the dearest goods come first, and are not bought by a mere slip
server G2C_HERO_INFO {"changed": [{"name": "JJCPoint", "value": "1500"}]}
press ChampionStoreFrame/row1/buy_btn
question "Exchange: 400 points for Aurora Boots？#brSpeed up to 13.2%#brNeeds level:60"
press ConfirmFrame/cancel
sent nothing
press ChampionStoreFrame/return
wait 0.4

# Two others come at once only after a moment.
press ChampionFrame/main_next_fighter
sent C2G_FIGHT_CHAMPION_REFRESH {}
press ChampionFrame/main_next_fighter
tip CHAMPION_TIP_TOO_FAST

# Without a fight left a ticket is bought, and used at once.
server G2C_FIGHT_CHAMPION_FIGHTS {"fights": {"times": 0, "maxTimes": 10}}
press ChampionFrame/enemy1
question CHAMPION_TIPS_BUY_COUNT
press ConfirmFrame/ok
wait 0.5
press DealItemFrame/sure_btn
wait 0.5
text ChampionFrame/fights "Fights left: 11/11"

# Whoever owns one is not sold another.
server G2C_FIGHT_CHAMPION_FIGHTS {"fights": {"times": 0, "maxTimes": 10}}
server G2C_ITEMS {"changed": [{"id": 990001, "entry": 40023, "count": 3}]}
press ChampionFrame/enemy1
question CHAMPION_USE_TICKET
press ConfirmFrame/cancel
sent nothing
press ChampionFrame/enemy1
press ConfirmFrame/ok
sent C2G_ITEM_USE {"id": 990001, "count": 1}

# What was bought is told once it and its price have come, in either order and whatever comes between.
press ChampionFrame/main_store_btn
wait 0.5
server G2C_HERO_INFO {"changed": [{"name": "JJCPoint", "value": "1000"}]}
slow 2
press "ChampionStoreFrame/Star stone/buy_btn"
server G2C_ITEM_GAIN {"itemEntryId": 40342, "count": 1}
server G2C_HERO_INFO {"changed": [{"name": "JJCPoint", "value": "800"}]}
server G2C_ITEM_GAIN {"itemEntryId": 40041, "count": 1}
wait 2.2
tip CHAMPION_BUY_ITEM_TIPS 200 "Star stone"
