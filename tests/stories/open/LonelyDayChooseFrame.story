# The server has told of the singles' day.
game
server G2C_FESTIVAL_SINGLEDAY {"startTime": 1699900000, "endTime": 1700500000, "loveList": [{"lady": 123, "points": 20}]}
open LonelyDayChooseFrame
