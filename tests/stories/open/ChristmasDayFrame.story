# The server has told of Christmas.
game
server G2C_FESTIVAL_CHRISTMAS {"etime": 4000000000, "data": [{"get": {"entry": 40300, "count": 1}, "need": [{"entry": 40298, "count": 4}]}]}
open ChristmasDayFrame
