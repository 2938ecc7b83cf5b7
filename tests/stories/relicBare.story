# Other servers leave out what goes without saying: such a mine is small, and yields coins.
game
open RelicFrame
wait 0.5
press RelicFrame/relic_page1/relic_wnd1
wait 0.6
server G2C_RELIC_MINE_INFO {"mine": {"place": {"relicAreaID": 1, "relicID": 1}, "relicType": 0, "produceType": 0, "playerInfo": {"roleId": 900002, "name": "Edda", "level": 0}}}
text MyRelicFrame/size MY_RELIC_TEXT35
text MyRelicFrame/owner "Edda"
# what a mine yields is what the server names
server G2C_RELIC_MINE_INFO {"mine": {"place": {"relicAreaID": 1, "relicID": 1}, "produceType": 1, "produce": {"entry": 51001, "count": 3}, "playerInfo": {"roleId": 900002, "name": "Edda", "level": 40}}}
text MyRelicFrame/total "Soul of a wolf 3"
text MyRelicFrame/rate "Soul of a wolf 0.5/h right now"
