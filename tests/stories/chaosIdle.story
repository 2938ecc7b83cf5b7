# The hero fights robbers by himself for a while. When nobody touches the screen for a minute after that, he walks out.
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/enter
wait 0.5
press BrokenHistroyActivityListFrame/row3/enter
wait 0.5
press EmbattleFrame/sure_btn
wait 1
press AutoFireButtonFrame/Auto_btn
wait 30
time 600
wait 40
text AutoFireButtonFrame/Auto_btn HUNDUNSHIJIE33
wait 60
shown MainMenuFrame
hidden BrokenHistroyLayer
