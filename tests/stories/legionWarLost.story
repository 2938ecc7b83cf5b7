# Whoever waits outside sees the points of the battle grow. When his legion is beaten he does not wait for the next one.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/war
wait 0.8
time 337600
wait 2
press ActivityFrame/out_mode
wait 1
online 600
wait 6
text LegionWarfareStartFrame/score1 LEGION_WARFARE_CONTENT17 129
online 300
wait 6
text LegionWarfareStartFrame/score1 LEGION_WARFARE_CONTENT17 267
online 900
wait 1
tip LEGION_WARFARE_BEATEN
wait 1
hidden LegionWarfareStartFrame
shown ActivityFrame
