# Whoever reads rules when a battle begins finds them again after it.
passed 1012
game
rules NationalDay
wait 0.5
fight 1013
wait 1
hidden BossExplainFrame
fought
wait 1
shown BossExplainFrame/content
