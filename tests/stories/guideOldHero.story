# A hero who came far before there was a guide is not taken by the hand, whatever his pets wear.
guided
type LoginRoleSpecFrame/name "Wren"
press LoginRoleSpecFrame/create
wait 0.2
passed 1050
press LoginRoleListFrame/enter
wait 2
hidden DramaTipsFrame
hidden GuideMaskFrame
