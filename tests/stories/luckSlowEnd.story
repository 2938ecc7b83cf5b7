# The cat goes to sleep while its window waits for a slow answer: he reads so, and the window goes.
game
slow 2
server G2C_LUCK_GAMES {"games": [{"key": "luckyCat", "etime": 1700000004, "tiers": [{"from": 1, "to": 2, "cost": 20, "most": 60}]}]}
open LuckyCatFrame
wait 0.2
shown LuckyCatFrame
wait 4
tip LUCK_OVER
hidden LuckyCatFrame
