# Whoever wants something else is asked after the third touch beside it, and leaves the guide for good.
guided
type LoginRoleSpecFrame/name "Wren"
press LoginRoleSpecFrame/create
wait 0.2
press LoginRoleListFrame/enter
wait 2
back
back
wait 2
shown GuideMaskFrame
tap 320 400
wait 1
tap 320 300
wait 1
tap 320 400
question GUIDE_LEAVE
press ConfirmFrame/cancel
wait 1
shown GuideMaskFrame
# whoever taps on and on there has not said yes
tap 420 570
wait 0.6
tap 420 570
wait 0.6
tap 420 570
wait 0.15
tap 420 570
wait 0.15
tap 420 570
wait 0.15
tap 420 570
wait 0.15
tap 420 570
question GUIDE_LEAVE
press ConfirmFrame/cancel
wait 1
back
question GUIDE_LEAVE
press ConfirmFrame/ok
wait 2
hidden GuideMaskFrame
press MainMenuFrame/pet_btn
wait 1
shown SubordinateInfoFrame
