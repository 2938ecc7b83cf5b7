# Whoever asks to leave a battle comes out of it, also when its server has fallen silent.
passed 1012
game
fight 1013
wait 6
slow 60
press FightTimeFrame/quit_btn
press ConfirmFrame/ok
wait 9
hidden MainMenuFrame
wait 2
shown MainMenuFrame

# and when it is heard again, he reads how it ended, and can fight again
slow 0
wait 49
tip RESULT_FIGHT_WON_ALONE
wait 11
fight 1013
shown FightTimeFrame/time
