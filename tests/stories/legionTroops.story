# The troops defence: the hero stops a monster on a route, the protector comes, and at last their lord.
game
open LegionFrame
press LegionFrame/troops
wait 0.5
press LegionTroopsFrame/open
wait 0.5
press LegionTroopsFrame/machine
wait 0.5
text LegionTroopsMachineFrame/next "Next level: all pets are 10% faster in the defence"
ready LegionTroopsMachineFrame/sure_btn
# the highest level, and one without a price
server G2C_UNION_PVE_MACHINE {"level": 10}
text LegionTroopsMachineFrame/next TROOPS_TEXT44
grey LegionTroopsMachineFrame/sure_btn
server G2C_UNION_PVE_MACHINE {"level": 0}
press LegionTroopsMachineFrame/sure_btn
hidden ConfirmFrame
back
wait 0.5
# a tap tells when the protector comes
press LegionTroopsFrame/protector_tip
tip TROOPS_TEXT29
# what tells of a route goes with the defence
press LegionTroopsFrame/route1
wait 0.5
# another server does not repeat which one it was asked for
server G2C_UNION_PVE_MIX {"allkillcount": 90, "playercount": 4}
text LegionToopsPreviewFrame/players "4"
press LegionTroopsFrame/return
wait 0.5
hidden LegionToopsPreviewFrame
press LegionFrame/troops
wait 0.5
press LegionTroopsFrame/route1
wait 0.2
press LegionToopsPreviewFrame/come_btn
press ConfirmFrame/ok
wait 1
hidden MainMenuFrame
server G2C_UNION_PVE_MIX {"route": 1, "mykillcount": 3, "allkillcount": 90, "inside": true}
press LegionTroopsMenuFrame/leave
press ConfirmFrame/ok
wait 1
shown LegionTroopsFrame
time 320
wait 6
press LegionTroopsFrame/protector
ready LegionStrongManFrame/come_btn
press LegionStrongManFrame/come_btn
tip RESULT_PROTECTOR
grey LegionStrongManFrame/come_btn
back
time 900
wait 6
open LegionTroopsFrame
wait 0.5
press LegionTroopsFrame/boss
wait 0.5
press EmbattleFrame/sure_btn
wait 3
fought
wait 1
grey LegionTroopsFrame/boss
press LegionTroopsFrame/kills
wait 0.5
text LegionKillRankFrame/row1/name "Basil Birch"
text LegionKillRankFrame/row1/damage "124000"
press LegionKillRankFrame/return
wait 0.5
press LegionTroopsFrame/unions
wait 0.5
image LegionUnionRankFrame/row1/emblem1 junTuanTBxiao_08
press LegionUnionRankFrame/return
wait 0.5

# He has defended his legion today: another one is for those who have not.
time 900
wait 6
grey LegionTroopsFrame/open
press LegionTroopsFrame/open
tip TROOPS_TEXT33

# The last question on a route ends with the defence.
time 86400
wait 3
open LegionTroopsFrame
wait 0.5
ready LegionTroopsFrame/open
press LegionTroopsFrame/open
wait 0.5
press LegionTroopsFrame/route1
wait 0.2
press LegionToopsPreviewFrame/come_btn
press ConfirmFrame/ok
wait 1
press LegionTroopsMenuFrame/leave
question TROOPS_TEXT31
time 1900
wait 3
hidden LegionTroopsMenuFrame
hidden ConfirmFrame

# Whoever still looks at a route then is told why he cannot go there.
time 84500
wait 3
open LegionTroopsFrame
wait 0.5
press LegionTroopsFrame/open
wait 0.5
press LegionTroopsFrame/route1
time 1900
wait 3
press LegionToopsPreviewFrame/come_btn
press ConfirmFrame/ok
tip RESULT_DEFENCE_OVER
