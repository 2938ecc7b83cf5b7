# Why there is no hero yet can be read until another name is written.
newcomer
write "Greta"
press LoginRoleSpecFrame/create
wait 5
text LoginRoleSpecFrame/fault RESULT_NAME_TAKEN
write "l"
text LoginRoleSpecFrame/fault ""
press LoginRoleSpecFrame/create
wait 0.3
text LoginRoleListFrame/name "Gretal"
