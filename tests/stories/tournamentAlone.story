# Whoever has signed up with a team that is gone can still withdraw, and looks for another one.
game
time 5000
press SecondMenuButton/more_btn
press SecondMenuFrame/team
wait 0.5
press TeamMemberFrame/invite2
wait 0.5
press "ChooseMemberFrame/row1/choose_btn"
wait 1
press TeamMemberFrame/invite3
wait 0.5
press ChooseMemberFrame/Falk/choose_btn
wait 1
press TeamMemberFrame/return
wait 0.5
open WarfareTeamFrame
wait 0.8
press WarfareTeamFrame/attend
wait 0.5
text WarfareTeamFrame/attend WARFARE_QUXIAOCANSAI
press WarfareTeamFrame/return
wait 0.5
press ActivityFrame/return
wait 0.5
press SecondMenuFrame/team
wait 0.5
press TeamMemberFrame/leave_btn
wait 0.5
press TeamMemberFrame/return
wait 0.5
open WarfareTeamFrame
wait 0.8
ready WarfareTeamFrame/attend
press WarfareTeamFrame/attend
question WARFARE_QUXIAOBAOMING
press ConfirmFrame/ok
wait 0.5
text WarfareTeamFrame/attend WARFARE_BAOMINGCANSAI
grey WarfareTeamFrame/attend
