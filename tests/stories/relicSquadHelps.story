# Whoever has chased a thief from a friend's mine with his squad does not stand before it as if the thief were there.
game
open RelicGetMaxRankFrame
wait 0.5
slow 1
server G2C_RELIC_MINE_INFO {"isSought": true, "mine": {"place": {"relicAreaID": 1, "relicID": 4}, "playerInfo": {"roleId": 900002, "name": "Edda", "level": 48, "body": 101, "force": 9000}, "occupationTime": 1, "defenceQueue": [101, 122, 0, 0, 0, 0], "teamDefendList": [{"name": "Falk", "body": 122, "force": 8000, "queue": [122, 0, 0, 0, 0, 0]}]}}
wait 1.2
press MyRelicFrame/attack_btn
wait 0.3
press ConfirmFrame/ok
wait 0.5
slow 0
shown RelicTeamFightFrame
server G2C_RELIC_MINE_INFO {"mine": {"place": {"relicAreaID": 1, "relicID": 4}}}
hidden RelicTeamFightFrame
shown MyRelicFrame
# nor is he asked what it should yield, for it will not be his
server G2C_RELIC_MINE_INFO {"mine": {"place": {"relicAreaID": 1, "relicID": 4}, "playerInfo": {"roleId": 900002, "name": "Edda", "level": 48}, "occupationTime": 1}}
server G2C_RELIC_MINE_CALLED {"place": {"relicAreaID": 1, "relicID": 4}, "thief": 900002}
press MyRelicFrame/attack_btn
wait 1.5
press EmbattleFrame/sure_btn
wait 0.3
sent C2G_RELIC_MINE_FIGHT {"place": {"relicAreaID": 1, "relicID": 4}}
