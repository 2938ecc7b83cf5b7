game
server G2C_FESTIVAL_NATIONALDAY {"startTime": 1699900000, "endTime": 1700500000, "killCount": 2}
open NationalDayFrame
