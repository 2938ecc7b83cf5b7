# The server has told of the spring equinox.
game
server G2C_SPRING_EQUINOX {"sTime": 1699900000, "eTime": 1700500000, "cardMax": 3}
open ChunFenHouseFrame
