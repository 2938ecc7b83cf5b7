login
wait 1
