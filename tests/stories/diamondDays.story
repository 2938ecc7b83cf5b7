# The sign-in for those who buy diamonds ends while the player looks at it.
game
time 950395
wait 1
open WelfareGetFrame
wait 0.8
press WelfareGetFrame/sign_rich
wait 0.4
shown WelfareGetFrame/sign_rich
wait 12
hidden WelfareGetFrame/sign_rich
