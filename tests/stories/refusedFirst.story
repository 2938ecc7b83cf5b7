# Nobody is sold what he cannot have, or not use: he hears it before he pays, or is sent to buy diamonds.
keeps trades {"day": 19675, "today": {"bought": [{"entry": 40023, "count": 5}, {"entry": 40245, "count": 20}]}}
game
server G2C_HERO_INFO {"changed": [{"name": "gold", "value": "0"}, {"name": "saveRecord", "value": "{\"disCountLimitCount\": {\"2\": 3}}"}]}
open AllActivityFrame
wait 0.5
swipe 600 130 100 130
wait 1
press AllActivityFrame/menu10
wait 0.2
press "AllActivityFrame/Smith's pack/buy"
tip RESULT_OFFER_LIMIT
hidden PayFrame
press AllActivityFrame/return
wait 0.5

# the day's tickets are bought: the plus has the only way to one more fight
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/jingjichang
wait 1
tap 320 800
wait 2
server G2C_FIGHT_CHAMPION_FIGHTS {"fights": {"times": 0, "maxTimes": 10}}
press ChampionFrame/enemy2
hidden ConfirmFrame
shown ChampionTipsFrame
tap 320 20
wait 0.5
press ChampionFrame/return
wait 0.5

# so are the horns
server G2C_ITEMS {"all": true}
open ChatInChannelFrame
wait 0.5
press ChatInChannelFrame/channel10
type ChatInChannelFrame/input_edit "Hello out there"
press ChatInChannelFrame/server_send
press ConfirmFrame/ok
wait 0.7
tip ITEM_BUY_ALL_YOURSELF
