# Another server names no price for ten draws: they cost as much as nine. Its eggs never give back what they cost.
game
server G2C_LUCK_GAMES {"games": [{"key": "equipWheel", "etime": 4000000000, "price": 10}, {"key": "zaJinDan", "etime": 4000000000, "price": 50, "hammers": 1, "prizes": [{"count": 20}, {"count": 25}]}]}
open EquipLottoFrame
wait 0.5
press EquipLottoFrame/btn_lotto_ten
question LABEL_EQUIP_LOTTO_14 90
press ConfirmFrame/cancel
press EquipLottoFrame/return
wait 0.5
open ZaJinDanFrame
wait 0.5
text ZaJinDanFrame/title_line ZA_JIN_DAN_TITLE 0.5
press ZaJinDanFrame/return
wait 0.5

# The cat's day has more draws than its rounds. A higher VIP level does not tell before the reels what he has won.
server G2C_LUCK_GAMES {"games": [{"key": "luckyCat", "etime": 4000000000, "most": 3, "tiers": [{"from": 1, "to": 2, "cost": 20, "most": 60}]}]}
open LuckyCatFrame
wait 0.5
text LuckyCatFrame/state LUCKYCAT_TXT6 3 20
server G2C_FORTUNE_CAT_DATA {"diamonds": 7}
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"luckyCatCount\": 3}"}, {"name": "VIP_level", "value": "5"}]}
text LuckyCatFrame/state LUCKYCAT_TXT6 3 20
wait 2.2
tip LUCKYCAT_TXT10 7
text LuckyCatFrame/state LUCKYCAT_TXT6 0 NULL
