# The war of the camps: on Friday evening the hero enters, is matched, fights, and spends his points.
game
time 251400
wait 1
open OrdinaryActivityFrame
press OrdinaryActivityFrame/checkBox2
wait 0.3
press "OrdinaryActivityFrame/War of the camps (level 35)/go_btn"
wait 1
picture /tmp/camp/pane.png
press ActivityFrame/enter_btn
sent C2G_ZHENXING_ENTER {}
wait 1
shown CampWarFrame
picture /tmp/camp/war.png
