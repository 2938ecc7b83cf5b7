# A battle from begin to end: the map gives way, fighters strike, and the player is back on the map.
passed 1012
game
fight 1013
shown FightTimeFrame/time
shown FightFrame/card1
hidden MainMenuFrame/pet_btn
hidden FightTimeFrame/quit_btn
wait 6
shown FightTimeFrame/quit_btn
# and there it stays, whatever the hero becomes
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "39"}]}
press FightTimeFrame/quit_btn
question FIGHT_TUICHUZHANDOU
press ConfirmFrame/cancel
wait 90
hidden FightFrame/card1
press FightPrizeFrame/return
wait 3
shown MainMenuFrame/pet_btn

# A question that stands open as the battle ends is closed with it, and calls nobody.
fight 1013
wait 6
press FightTimeFrame/quit_btn
wait 90
hidden ConfirmFrame
press FightPrizeFrame/return
wait 3
shown MainMenuFrame/pet_btn

# The player leaves early, and the server decides.
fight 1013
wait 6
press FightTimeFrame/quit_btn
press ConfirmFrame/ok
sent C2G_FIGHT_FAST_END {}
wait 8
press FightPrizeFrame/return
wait 3
shown MainMenuFrame/pet_btn
