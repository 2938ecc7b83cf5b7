# Whoever pays for a thing, or chooses one, reads last what it does, and what keeps him from using it.
hero level 42
game
server G2C_ITEMS {"all": true, "changed": [{"id": 1, "entry": 64100, "count": 1}, {"id": 2, "entry": 40038, "count": 1}]}
server G2C_PETS {"pets": [{"entry": 101}]}
open DealFrame
press DealFrame/blackMarket_btn
wait 1
press "BlackMarketFrame/Diver's charm/item_buy"
question "Spend 25 diamonds on Diver's charm?#brWashes a pearl of your spirit until it shines or the tide stones are gone#brNeeds level:75"
press ConfirmFrame/cancel
wait 0.5
press BlackMarketFrame/return
wait 0.5
press DealFrame/AH_btn
wait 0.5
press "AuctionHouseFrame/Promotion crystal/buy_btn"
text AuctionHouseBuyFrame/about "For promoting legend gear#brNeeds level:48"
press AuctionHouseBuyFrame/return
wait 0.5
press AuctionHouseFrame/return
wait 0.5
press DealFrame/return
wait 0.5
open ChampionStoreFrame
server G2C_HERO_INFO {"changed": [{"name": "JJCPoint", "value": "1000"}]}
wait 0.5
press "ChampionStoreFrame/Bat charm/buy_btn"
sent nothing
question "Exchange: 120 points for Bat charm？#brWakes stars of the Velvet Bat: 2 for the first, then 4, 6, 8 and 10#brYou do not have that pet yet."
press ConfirmFrame/cancel
wait 0.5
press ChampionStoreFrame/return
wait 0.5
# of a magic stone it counts what it gives
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu2
wait 1
press "ItemBeiBaoFrame/Chest of stones/use_btn"
wait 0.5
press "ChooseCallPetFrame/Thorn stone/pet_image"
text ChooseCallPetFrame/about "Lv.1  Attack +28#brRests in a green slot"
press ChooseCallPetFrame/return
wait 0.5
press ItemBeiBaoFrame/return
wait 0.5
# one song wakes its stone for all pets and for good
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"magicStoneEffectList\": {\"64003\": 1}}"}]}
server G2C_ITEMS {"changed": [{"id": 3, "entry": 64103, "count": 1}]}
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu2
wait 1
press "ItemBeiBaoFrame/Song of the Root stone/image"
wait 0.3
text ItemHintFrame/card/details "Wakes your Root stone for all pets. Chests of stones hold one.#brThis stone is awake already."
