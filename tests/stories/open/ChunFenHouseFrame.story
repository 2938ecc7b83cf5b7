# The server has told of the spring equinox.
game
server G2C_SPRING_EQUINOX {"eTime": 4000000000, "cardMax": 3}
open ChunFenHouseFrame
