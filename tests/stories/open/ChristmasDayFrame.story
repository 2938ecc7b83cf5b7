# The server has told of Christmas.
item 40298 21
item 40299 1
item 40300 3
game
server G2C_FESTIVAL_CHRISTMAS {"stime": 1699900000, "etime": 1700500000, "data": [{"get": {"entry": 40300, "count": 1}, "need": [{"entry": 40298, "count": 4}]}, {"get": {"entry": 40300, "count": 5}, "need": [{"entry": 40298, "count": 18}]}, {"get": {"entry": 40301, "count": 1}, "need": [{"entry": 40298, "count": 2}, {"entry": 40299, "count": 1}]}, {"get": {"entry": 40301, "count": 5}, "need": [{"entry": 40298, "count": 8}, {"entry": 40299, "count": 5}]}, {"get": {"entry": 40302, "count": 1}, "need": [{"entry": 40300, "count": 3}, {"entry": 40301, "count": 2}]}]}
open ChristmasDayFrame
