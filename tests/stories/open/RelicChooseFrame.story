game
open RelicGetMaxRankFrame
wait 0.5
server G2C_RELIC_MINE_INFO {"isSought": true, "mine": {"place": {"relicAreaID": 1, "relicID": 2}, "relicType": 2}}
wait 0.5
press MyRelicFrame/attack_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 0.8
