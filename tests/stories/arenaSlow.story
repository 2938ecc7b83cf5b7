# Whoever chooses his first defence for the arena keeps what he has changed, though the server answers late.
game
open ChampionFrame
wait 1
tap 320 800
wait 2
slow 0.5
press ChampionFrame/main_show_defence_btn
wait 0.5
press ChampionPopFrame/sure_btn
wait 0.4
press "EmbattleFrame/Oak Stag"
wait 2
press EmbattleFrame/sure_btn
sent C2G_CAMPAIGN_ARRAY {"pets": [101, 136, 122, 138, 140, 115]}
wait 2

# Until its goods have come, the store does not say that it has none.
slow 2
press ChampionFrame/main_store_btn
wait 1.7
shown ChampionStoreFrame/waiting
wait 3
shown ChampionStoreFrame/row1/buy_btn
