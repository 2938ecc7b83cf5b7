# Other servers write each lost mine as a bare list, and not all of them are worth a reward.
game
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"relicMineCount\": [4], \"relicMineFailed\": [[[1, 2, 900002, \"Edda\", 4000000000, 1, 2], [2, 5, 900003, \"Bram\", 4000000000, 0, 1]]]}"}]}
open RelicFrame
wait 0.5
text RelicFrame/freeTime "Attacks left today:1"
press RelicFrame/record_btn
wait 0.5
# both thieves are still there
server G2C_RELIC_MINE_INFO {"mine": {"place": {"relicAreaID": 1, "relicID": 2}, "playerInfo": {"roleId": 900002, "name": "Edda"}}}
server G2C_RELIC_MINE_INFO {"mine": {"place": {"relicAreaID": 2, "relicID": 5}, "playerInfo": {"roleId": 900003, "name": "Bram"}}}
text RelicDefendListFrame/row1/taker "Edda"
text RelicDefendListFrame/row1/where RELIC_TIPS9 1 2
shown RelicDefendListFrame/row1/prize
text RelicDefendListFrame/row2/taker "Bram"
# nor do they tell how strong the two were
press RelicDefendListFrame/row1/bg
wait 0.5
shown RelicDefendListFrame
hidden RelicDefendListFrame/row2/prize
# the letter about one leads there
passed 1090
game
server G2C_EMAIL_LIST {"mails": [{"id": 14, "title": 87, "context": "//1;22;Win it back// within six hours!"}]}
open FriendsFrame
press FriendsFrame/youjian
wait 0.3
press FriendsFrame/youjian_page/row1
text MailFrame/title "Your mine was taken"
wait 0.5
tap 100 104
wait 0.5
shown RelicDefendListFrame
