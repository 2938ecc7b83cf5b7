# Who plays on gets his stamina back as well as who sleeps.
hero power 3
game
wait 370
text MainTopFrame/power "4"
press MainTopFrame/power_bg
wait 0.3
# whoever has potions reads it before he pays
text GlodAndPowerBuyFrame/potions BUY_POWER_POTIONS 8
press GlodAndPowerBuyFrame/sure_btn
wait 0.3
text MainTopFrame/power "154"
