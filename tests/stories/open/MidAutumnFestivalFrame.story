item 40180 12
item 40181 3
game
server G2C_FESTIVAL_MIDAUTUMN {"info": [{"index": 1, "entry": 40180, "count": 1}, {"index": 2, "entry": 40180, "count": 5}, {"index": 3, "entry": 40180, "count": 10}, {"index": 4, "entry": 40181, "count": 1}, {"index": 5, "entry": 40181, "count": 5}, {"index": 6, "entry": 40181, "count": 10}], "allCount": 9000, "myCount": 12, "maxCount": 60, "endTime": 1700500000}
open MidAutumnFestivalFrame
