# The game ends in the middle of a wedding: what that still wants to say stays behind, and the next game speaks again.
game
tell TEAM_TIPS_EASY
server G2C_MARRY_WEDDING {"mate":"Alder"}
wait 1
game
tell TEAM_TIPS_EASY
tip TEAM_TIPS_EASY
