# A battle whose server falls silent says why nothing moves. Whoever waits comes out of it, and hears how it went.
passed 1012
game
fight 1013
wait 3
slow 60
wait 14
tip SERVER_SILENT
hidden MainMenuFrame
wait 18
tip SERVER_SILENT
shown MainMenuFrame
slow 0
wait 61
tip RESULT_FIGHT_WON_ALONE
