# Whoever has robbed the hero is still there, and loses twice as much to him. It is no robbery.
robbed 2000017
item 90044 1
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/revenge
wait 0.5
tap 466 124
wait 0.3
question HUNDUNSHIJIE30 "Tilda Rowe" "Weeping Hollow" "room 2"
press ConfirmFrame/ok
press RevengeListFrame/return
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/enter
wait 0.5
press BrokenHistroyActivityListFrame/row2/enter
wait 0.5
press EmbattleFrame/sure_btn
wait 1
# a war drum helps
press BrokenHistroyToolFrame/tools_btn
wait 0.5
press BrokenHistroyToolFrame/tool3
sent C2G_USE_SKILL_ITEM {"itemId": 90044}
wait 0.5
press PlayerListFrame/btn
wait 0.5
swipe 515 590 515 250
swipe 515 590 515 250
wait 0.5
press "PlayerListFrame/Tilda Rowe"
wait 0.3
press PlayerMenuFrame/attack
wait 12
press FightTimeFrame/auto_btn
wait 60
text FightPkPrizeFrame/target_name "Tilda Rowe"
hidden FightPkPrizeFrame/hero_status
press FightPkPrizeFrame/return
wait 1
text BrokenHistroyTipsFrame/tip RESULT_CHAOS_AVENGED "Tilda Rowe"
image StateFrame/state_image_1 "DS03_kuangNu"
hidden StateFrame/state_image_2

# Others get their turn now. Whoever asks twice is told so twice.
press PlayerListFrame/btn
wait 0.5
press "PlayerListFrame/Tilda Rowe"
wait 0.3
press PlayerMenuFrame/attack
wait 0.5
tip RESULT_CHAOS_SAFE "Tilda Rowe"
wait 5
press "PlayerListFrame/Tilda Rowe"
wait 0.3
press PlayerMenuFrame/attack
wait 0.5
tip RESULT_CHAOS_SAFE "Tilda Rowe"
