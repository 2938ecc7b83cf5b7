# On a slow line a battle begins later, and then goes on as fast as anywhere.
game
slow 1
fight 1049
wait 13
text FightTimeFrame/time "01:50"
