# The server has told of the children's day. A story that is opened with every window leaves the clock where it is.
game
server G2C_CHILDREN_DAY {"sTime": 1699900000, "eTime": 1700500000, "cardMax": 3, "finishTime": 1200, "finishTimePoint": 1700000000}
open TWChildrenDayFrame
