# Who plays on gets his stamina back as well as who sleeps.
hero power 3
game
wait 370
text MainTopFrame/power "4"
