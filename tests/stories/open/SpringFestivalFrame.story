game
server G2C_FESTIVAL_SPRING {"stime": 1699900000, "etime": 1700500000}
open SpringFestivalFrame
