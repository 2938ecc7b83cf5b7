game
server G2C_FESTIVAL_SPRING {"stime": 1, "etime": 9999999999}
open SpringFestivalFrame
