game
server G2C_FESTIVAL_NATIONALDAY {"startTime": 1, "endTime": 9999999999, "killCount": 2}
open NationalDayFrame
