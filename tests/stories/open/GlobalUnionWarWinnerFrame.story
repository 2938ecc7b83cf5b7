# The realm, where no alliance has won yet, answers later.
game
slow 0.9
open GlobalUnionWarWinnerFrame
server G2C_UNION_WAR_WINNER {"legions": [{"legion": "Wandering Torches", "body": 101, "name": "Linus Marsh"}, {"legion": "Noble Rooks", "body": 136, "name": "Mabel Wren"}, {"legion": "Twilight Stags", "body": 115, "name": "Isla Frost"}]}
wait 0.9
slow 0
