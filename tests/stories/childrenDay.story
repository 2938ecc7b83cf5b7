# The children's day: a game of cards, and a reward for an hour online.
festival children
game
wait 1.2
press MainMenuPushFrame1/children_push_bg
wait 0.5
text TWChildrenDayFrame/time "When: 2024-5-20~2024-06-03 23:59:59"
grey TWChildrenDayFrame/get
press TWChildrenDayFrame/get
wait 0.5
tip RESULT_FESTIVAL_TOO_EARLY
press TWChildrenDayFrame/play
wait 0.5
shown ChunFenHouseFrame
# Whoever still looks at the cards when it ends reads that it is over, and so does he at the way to them.
time 1300000
wait 1
press ChunFenHouseFrame/start
tip RESULT_FESTIVAL_OVER
press ChunFenHouseFrame/return
wait 6
press TWChildrenDayFrame/play
tip RESULT_FESTIVAL_OVER
