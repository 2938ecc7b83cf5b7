game
server G2C_CHILDREN_DAY {"sTime": 1, "eTime": 9999999999, "cardMax": 3}
open TWChildrenDayFrame
