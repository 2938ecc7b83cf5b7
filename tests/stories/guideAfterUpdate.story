# Whoever has been told of the arena has had teams for long, though an update has brought the first word of them. What
# opens later is news.
guided
type LoginRoleSpecFrame/name "Wren"
press LoginRoleSpecFrame/create
wait 0.2
hero level 12
keeps guide {"errantry": 6, "functions": ["FIELD_FUNC_JINGJICHANG"]}
press LoginRoleListFrame/enter
wait 2
shown MainMenuFrame
hidden ActivateButtonFrame
server gone
hero level 15
press ConfirmFrame/ok
wait 0.5
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 2
text ActivateButtonFrame/title "The calendar"
