item 40309 9
item 40310 2
item 40311 1
game
server G2C_FESTIVAL_NEWYEAR {"stime": 1699900000, "etime": 1700500000, "changeConfig": [{"get": {"entry": 40305, "count": 1}, "need": [{"entry": 40309, "count": 4}]}, {"get": {"entry": 40306, "count": 1}, "need": [{"entry": 40309, "count": 4}, {"entry": 40310, "count": 2}]}, {"get": {"entry": 40307, "count": 1}, "need": [{"entry": 40310, "count": 3}, {"entry": 40311, "count": 2}]}, {"get": {"entry": 40308, "count": 1}, "need": [{"entry": 40310, "count": 4}, {"entry": 40311, "count": 3}, {"entry": 40312, "count": 1}]}]}
open NewYearDayFrame
