game
server G2C_FESTIVAL_MIDAUTUMN {"info": [{"index": 1, "entry": 40180, "count": 1}, {"index": 2, "entry": 40181, "count": 10}], "allCount": 9000, "myCount": 12, "maxCount": 60, "endTime": 9999999999}
open MidAutumnFestivalFrame
