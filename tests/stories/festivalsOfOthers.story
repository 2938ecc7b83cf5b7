# Another server counts the cloth itself, and does not say when it has counted the time online,
# or when a festival has begun.
game
server G2C_SPRING_EQUINOX {"sTime": 1699900000, "eTime": 1700500000, "exchangeMax": 3, "staff": [{"entry": 1, "count": 7}]}
open ChunFenFrame
text ChunFenFrame/cloth "Kite cloth:  X7 "
press ChunFenFrame/make
sent C2G_SPRING_EQUINOX_KITE_RES {}
press ChunFenFrame/return
server G2C_CHILDREN_DAY {"eTime": 1700500000, "finishTime": 3000}
open TWChildrenDayFrame
text TWChildrenDayFrame/online TW_CHILDREN_DAY_CONTENT3 "00:50:00"
text TWChildrenDayFrame/time ""
press TWChildrenDayFrame/return
server G2C_FESTIVAL_SINGLEDAY {"endTime": 1700500000}
open LonelyDayFrame
hidden LonelyDayFrame/time
