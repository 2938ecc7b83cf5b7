# However much others leave on his home page, the hero hears of it once a minute.
game
neighbour Dora C2G_SPACE_LEAVE_MESSAGE {"roleid": $hero, "data": "Hello!"}
wait 1
tip RESULT_HOME_VISIT Dora
neighbour Dora C2G_SPACE_LEAVE_MESSAGE {"roleid": $hero, "data": "Are you there?"}
neighbour Odo C2G_SPACE_LEAVE_MESSAGE {"roleid": $hero, "data": "A fine place!"}
wait 10
hidden TagTips1
wait 50
tip RESULT_HOME_VISITS 2
