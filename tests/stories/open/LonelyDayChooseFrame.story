# The server has told of the singles' day.
game
server G2C_FESTIVAL_SINGLEDAY {"endTime": 4000000000, "loveList": [{"lady": 123, "points": 20}]}
open LonelyDayChooseFrame
