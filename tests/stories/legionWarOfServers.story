# The war of all servers: the hero goes there with his legion, and comes home when it is beaten.
time 1209600
game
open OrdinaryActivityFrame
press OrdinaryActivityFrame/checkBox2
wait 0.5
swipe 320 760 320 260
wait 1
press "OrdinaryActivityFrame/War of the legions/go_btn"
wait 0.8
press ActivityFrame/global_mode
wait 0.6
press GlobalLegionFrame/btn_taotai
tip GLOBAL_JUNTUAN_FEITAOTAI
press GlobalLegionFrame/btn_jincheng
wait 0.8
server G2C_FACTIONWAR_TREE {"global": true, "places": [{"deep": 6, "index": 1, "legionId": 5, "legionIcon": 2, "legionName": "Wolves"}]}
text GlobalLegionProFrame/scroll1_2_1_name1 "Wolves"
press GlobalLegionProFrame/return
wait 0.8
press GlobalLegionFrame/points
wait 0.8
press GlobalPointListFrame/return
wait 0.8
time 598620
wait 2
grey GlobalLegionFrame/btn_guanjun
press GlobalLegionFrame/btn_guanjun
tip GLOBAL_JUNTUAN_FEIJUESAI
ready GlobalLegionFrame/btn_taotai
press GlobalLegionFrame/btn_taotai
wait 4
text GlobalLegionWarStartFrame/status LEGION_WAR_CONTENT3
# Whoever is early has chosen his lineup already: when he may come in, his server decides.
press GlobalLegionWarStartFrame/enter
wait 0.6
press EmbattleFrame/sure_btn
wait 0.6
tip "The battle has not begun yet."
time 300
wait 2
press GlobalLegionWarStartFrame/enter
wait 0.6
press EmbattleFrame/sure_btn
wait 2

# Whoever wins a battle takes the token of the other, who has to rest or pays to get up.
tap 300 420
wait 5
tap 330 330
wait 4
wait 60
text GlobalLegionAccountFrame/name2 "Rowan"
press GlobalLegionAccountFrame/record
wait 0.5
shown FightRecordFrame
press FightRecordFrame/return
wait 0.5
press GlobalLegionAccountFrame/return
wait 2
press GlobalLegionWarMainFrame/open_btn
wait 0.3
press GlobalLegionWarMainFrame/score
wait 0.5
text GlobalLegionWarScoreFrame/total1 "Yours  33"
back
wait 0.5
press GlobalLegionWarMainFrame/pack_btn
wait 0.3
press GlobalLegionWarMainFrame/tips
question LEGION_WARFARE_REVIVE 10
press ConfirmFrame/ok
wait 0.5
press GlobalLegionWarMainFrame/tips
tip LEGION_WARFARE_CONTENT32
press GlobalLegionWarMainFrame/leave_btn
wait 6
hidden GlobalLegionWarMainFrame
# His legion is beaten: he hears it before he has chosen any pets.
time 3600
wait 2
grey GlobalLegionWarStartFrame/enter
press GlobalLegionWarStartFrame/enter
tip LEGION_WARFARE_OUT
wait 0.6
press EmbattleFrame/return
wait 0.6
open GlobalLegionProFrame
wait 1
text GlobalLegionProFrame/scroll1_1_1_name1 "Fernhollow.Stubborn Larks"
press "GlobalLegionProFrame/checkBox5"
wait 0.5
text GlobalLegionProFrame/hint GLOBAL_JUNTUAN_TAOTAITISHI1
press GlobalLegionProFrame/return
wait 0.3
time 90000
wait 2
open GlobalLegionWarStartFrame
wait 0.6
press GlobalLegionWarStartFrame/return
press ConfirmFrame/ok
wait 3
hidden GlobalLegionWarStartFrame
