# Whoever waits at its door sees the siege begin, and the first monster come.
game
time 78360
wait 1.2
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press OrdinaryActivityFrame/checkBox2
wait 0.3
press "OrdinaryActivityFrame/Siege of monsters/go_btn"
wait 1
shown ActivityFrame/icon_bg
hidden ActivityFrame/Enter_anmiation
wait 50
shown ActivityFrame/Enter_anmiation
wait 35
text ActivityFrame/daojishi_agg_rd MONAGGRESS_JINGONGDAOJISHI 1
# nor is the next one promised, in minutes, when it is over
wait 1860
hidden ActivityFrame/icon_bg
