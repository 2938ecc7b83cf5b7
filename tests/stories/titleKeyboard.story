# After a look at the servers the title goes on taking letters.
login
press LoginAuthFrame/server
wait 0.5
back
wait 0.5
write "Rowan2"
text LoginAuthFrame/account "Rowan2"
