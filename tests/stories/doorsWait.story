# Whoever has tapped on a door waits there for its answer, whatever else the server says meanwhile. So it never leads him
# in from somewhere else.
hero level 60
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/ruinZone
wait 0.5
slow 1
press RuinZoneFrame/enter
wait 0.3
server G2C_RESULT {"code": 10022, "arguments": ["Anna"]}
back
wait 0.5
shown MsgWaitingFrame
wait 1.5
press RuinZoneHouseFrame/return
wait 2.5
press RuinZoneFrame/return
wait 0.5
open OrdinaryActivityFrame
wait 2.5
press "OrdinaryActivityFrame/The great dragon/go_btn"
wait 2.5
press ActivityFrame/Enter_btn
wait 0.3
back
wait 0.5
shown MsgWaitingFrame
wait 2

# nobody pays twice behind such a wait
press BossSKillFrame/guwu
wait 0.5
press InspireSkillUpdateFrame/sure_btn
wait 0.3
server G2C_RESULT {"code": 10022, "arguments": ["Anna"]}
tap 320 600
wait 3
text InspireSkillUpdateFrame/level "Lv.1:Attack and defence +10%"
back
wait 0.5

# whoever has walked up to an enemy waits for the battle, too
press BossHPFrame/image
wait 0.3
back
wait 0.5
shown MsgWaitingFrame
wait 2
fought
wait 3
press FinalBossLeaveButtonFrame/leave_btn
press ConfirmFrame/ok
wait 3

# the ladder is on a server of its own
open GlobalLadderFrame
wait 2.5
press GlobalLadderFrame/go
wait 0.3
server G2C_RESULT {"code": 10022, "arguments": ["Anna"]}
back
wait 12
shown GlobalLadderHouseFrame
