# The server has told of the singles' day.
item 40325 3
game
server G2C_FESTIVAL_SINGLEDAY {"startTime": 1699900000, "endTime": 1700500000, "rewardList": [60], "loveList": [{"lady": 123, "points": 12}, {"lady": 136, "points": 5}]}
open LonelyDayFrame
