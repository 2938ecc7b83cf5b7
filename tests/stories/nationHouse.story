# The hero's house makes shells: they count, and it stands among his lands, but not where he looks for an army.
hero level 60
game
open NatiomWarActivityFrame
press NatiomWarActivityFrame/enter
wait 4
text NationWarMainFrame/allResource "Shells in your lands: 32"
text NationWarMainFrame/getResource "Per hour: 4"
press NationWarMainFrame/points
wait 0.6
press NationWarMyPointFrame/row1/check
wait 0.6
press NationWarPointFrame/collect
wait 0.6
press ConfirmFrame/ok
tip "You get 32 shells."
