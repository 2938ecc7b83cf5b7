# The server has told of the spring equinox.
game
server G2C_SPRING_EQUINOX {"eTime": 4000000000, "exchangeMax": 3, "staff": [{"entry": 40303, "count": 2}]}
open ChunFenFrame
