game
open WelfareGetFrame
wait 0.5
press WelfareGetFrame/InviteWindow
wait 0.3
press WelfareGetFrame/goals
wait 0.3
