# The legions' war of all servers lets the hero in on a slow line, too, though its window folds itself away at once.
game
open OrdinaryActivityFrame
press OrdinaryActivityFrame/checkBox2
wait 0.5
swipe 320 760 320 260
wait 1
press "OrdinaryActivityFrame/War of the legions/go_btn"
wait 0.8
time 598620
wait 2
press ActivityFrame/global_mode
wait 0.6
slow 1
press GlobalLegionFrame/btn_taotai
wait 12
text GlobalLegionWarStartFrame/status LEGION_WAR_CONTENT3
