# The alliances of all servers have fought.
time 604800
game
time 350080
wait 2
open GlobalUnionWarProFrame
wait 1
