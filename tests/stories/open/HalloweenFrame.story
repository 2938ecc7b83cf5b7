# The server has told of Halloween.
game
server G2C_FESTIVAL_HALLOWEEN {"endTime": 4000000000, "grades": [[{"entry": 40326, "count": 3}]], "total": 100, "remain": 40}
open HalloweenFrame
