# On somebody else's realm no battle and no question of its server comes between a player and his wish to leave.
setting JoinedRealm http://192.168.1.20:4700/version
game
fight 1001
close
shown LeaveQuestion
fought
ask FIGHT_TUICHUZHANDOU
waiting LOGIN_WAIT
wait 1
text LeaveQuestion/text "Do you want to leave the game?"
press LeaveQuestion/cancel
hidden LeaveQuestion
close
back
hidden LeaveQuestion
close
press LeaveQuestion/home
left
