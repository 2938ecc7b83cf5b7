# Who plays on gets his stamina back as well as who sleeps.
hero power 3
game
wait 370
text MainTopFrame/power "4"
# whoever has a potion need not buy any
press MainTopFrame/power_bg
wait 0.3
press GlodAndPowerBuyFrame/potion
wait 0.3
text MainTopFrame/power "24"
text GlodAndPowerBuyFrame/potion USE_POTION 7
