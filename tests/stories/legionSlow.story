# On a slow connection a legion's activities find the player where he has asked for them, and he pays what he was told.
game
open LegionFrame
press LegionFrame/troops
wait 0.5
press LegionTroopsFrame/open
wait 0.5
press LegionTroopsFrame/machine
wait 0.5
slow 0.8
press LegionTroopsMachineFrame/sure_btn
question TROOPS_TEXT41 15 15
press ConfirmFrame/ok
wait 0.3
press LegionTroopsMachineFrame/sure_btn
hidden ConfirmFrame
wait 2
press LegionTroopsMachineFrame/sure_btn
server G2C_UNION_PVE_MACHINE {"level": 2}
wait 1
press ConfirmFrame/ok
sent nothing
question TROOPS_TEXT41 20 20
press ConfirmFrame/cancel
wait 0.5
press LegionTroopsMachineFrame/close_btn

# The route stays in view until he is there, and has gone when he comes back.
press LegionTroopsFrame/route1
wait 0.2
press LegionToopsPreviewFrame/come_btn
press ConfirmFrame/ok
wait 0.2
shown LegionToopsPreviewFrame
wait 4
press LegionTroopsMenuFrame/leave
press ConfirmFrame/ok
wait 3
hidden LegionTroopsMenuFrame
hidden LegionToopsPreviewFrame

# The elite fight: nobody goes away once he has asked to be let in, and an old answer takes no pet out of the lineup.
slow 0
press LegionTroopsFrame/return
wait 0.5
press LegionFrame/elite
wait 0.8
press LegionBestNumberFrame/add5
wait 0.6
press LegionChooseMemberFrame/Rowan/choose
wait 0.6
press LegionBestNumberFrame/apply
time 515800
wait 2
slow 0.8
press LegionBestNumberFrame/enter
wait 0.2
press LegionBestNumberFrame/return
wait 3
press LegionVsFrame/prepare
wait 3
press LegionBattleFrame/return
wait 0.4
press LegionVsFrame/prepare
wait 0.5
press "LegionBattleFrame/Honey Badger"
wait 3
text LegionBattleFrame/power "3133"
