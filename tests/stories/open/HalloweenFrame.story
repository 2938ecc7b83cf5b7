# The server has told of Halloween. A story that is opened with every window leaves the clock where it is.
item 40326 7
item 40327 2
item 40328 1
game
server G2C_FESTIVAL_HALLOWEEN {"beginTime": 1699900000, "endTime": 1700500000, "grades": [[{"entry": 40326, "count": 3}, {"entry": 40327, "count": 1}], [], [], [{"entry": 40326, "count": 8}, {"entry": 40328, "count": 3}], [{"entry": 40326, "count": 5}, {"entry": 40328, "count": 2}, {"entry": 40332, "count": 1}]], "buyprize": 88, "allCount": 120000, "myCount": 36, "total": 200000, "remain": 80000}
open HalloweenFrame
