game
server G2C_FESTIVAL_NEWYEAR {"stime": 1, "etime": 9999999999, "changeConfig": [{"get": {"entry": 40305, "count": 1}, "need": [{"entry": 40309, "count": 4}]}]}
open NewYearDayFrame
