# Whoever still has cloth after the spring equinox reads that it is over.
festival spring
item 40323 20
game
wait 1.2
press MainMenuPushFrame1/spring_push_bg
wait 0.3
time 1123200
wait 1
press ChunFenFrame/make
wait 0.3
tip RESULT_FESTIVAL_OVER
wait 6
press ChunFenFrame/play
tip RESULT_FESTIVAL_OVER
