# Whoever is beaten in the war of all servers is not sent there any more.
hero faction 11
game
time 598620
wait 2
time 7200
wait 3
open GlobalLegionFrame
wait 1
grey GlobalLegionFrame/btn_guanjun
press GlobalLegionFrame/btn_guanjun
wait 0.6
tip RESULT_WAR_OUT
