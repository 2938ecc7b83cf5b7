# The server has told of the spring equinox.
item 40323 7
game
server G2C_SPRING_EQUINOX {"sTime": 1699900000, "eTime": 1700500000, "exchangeMax": 3, "staff": [{"entry": 40323, "count": 5}]}
open ChunFenFrame
