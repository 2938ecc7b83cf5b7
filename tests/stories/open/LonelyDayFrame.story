# The server has told of the singles' day.
game
server G2C_FESTIVAL_SINGLEDAY {"endTime": 4000000000, "rewardList": [60]}
open LonelyDayFrame
