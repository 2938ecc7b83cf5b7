# In the week of the forge the circle is twice as kind. Its end reaches whoever is about to sacrifice.
hero level 60
time 1036800
passed 1096
game
open SacrificeFrame
wait 0.5
press SacrificeFrame/raise_btn
wait 0.5
text OnSacrificeFrame/rate "Chance of success:100%"
time 604800
wait 2
text OnSacrificeFrame/rate "Chance of success:79%"
