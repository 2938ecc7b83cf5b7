# What has run its time goes. The hero fights robbers by himself for a while. When nobody touches the screen for a minute after that, he walks out.
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/enter
wait 0.5
press BrokenHistroyActivityListFrame/row3/enter
wait 0.5
press EmbattleFrame/sure_btn
wait 31
server G2C_ROBBER_UPDATE_MSG {"area": 50014, "kind": 1, "room": 3, "Time": 1700003600, "personCount": 6, "tianfaEnd": 1700000037, "buffs": [{"key": "lieshazhe", "end": 1700000037}]}
shown StateFrame/state_image_1
wait 4.5
hidden StateFrame/state_image_1
text BrokeyHistroyBuffTimeFrame/label_time ""
press AutoFireButtonFrame/Auto_btn
tip CHAOS_AUTO_BEGINS 10
# no battle covers the lineup while it is edited
wait 12
shown FightTimeFrame/time
fought
wait 0.3
press BrokenHistroyMenuFrame/open_btn
wait 0.3
press BrokenHistroyMenuFrame/lineup_btn
wait 15
press EmbattleFrame/sure_btn
wait 12
shown FightTimeFrame/time
time 600
wait 40
text AutoFireButtonFrame/Auto_btn HUNDUNSHIJIE33
wait 60
hidden BrokenHistroyLayer
# and reads why when he is back
question CHAOS_LEFT_IDLE
press ConfirmFrame/ok
wait 0.5
shown BrokenHistroyFrame
