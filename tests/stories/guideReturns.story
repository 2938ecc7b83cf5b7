# The connection goes in the midst of a lesson: it goes on at the next login. What opened while the hero was away is
# still told, once.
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
server gone
press ConfirmFrame/ok
wait 0.5
hidden GuideMaskFrame
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 2
back
back
wait 2
shown GuideMaskFrame
back
press ConfirmFrame/ok
wait 1
hidden GuideMaskFrame
server gone
hero level 12
press ConfirmFrame/ok
wait 0.5
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 2
text ActivateButtonFrame/title "Team skills"
text ActivateButtonFrame/way "Tap your hero in the upper left corner."
sent C2G_ROLE_NEWBIE_SETTING_RECORD {"errantry": 6}
# of the next one he hears when he has fought, or comes again
press ActivateButtonFrame/go
wait 1
hidden ActivateButtonFrame
server gone
press ConfirmFrame/ok
wait 0.5
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 2
text ActivateButtonFrame/title "The workshop"
press ActivateButtonFrame/go
wait 1
hidden ActivateButtonFrame
fight 1001
wait 1
fought
wait 1
text ActivateButtonFrame/title "The market"
