# As the server tells of it: a story that is opened with every window leaves the clock where it is.
game
server G2C_FESTIVAL_HALLOWEEN {"beginTime": 1699900000, "endTime": 1700500000, "grades": [[{"entry": 40326, "count": 3}], [], [], [{"entry": 40326, "count": 6}], [{"entry": 40326, "count": 9}]], "buyprize": 88, "total": 100, "remain": 40}
open HalloweenFrame
