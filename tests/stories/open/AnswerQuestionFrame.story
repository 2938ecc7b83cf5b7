game
open OrdinaryActivityFrame
press OrdinaryActivityFrame/checkBox2
wait 0.3
press "OrdinaryActivityFrame/The quiz/go_btn"
wait 0.5
press ActivityFrame/Enter_btn
server G2C_MAP_ENTER {"mapId": 50361, "x": 320, "y": 384}
server G2C_WORLDQUESTION {"questionIndex": 19, "questionTime": 1700000028, "index": 3, "leftAnswer": "The left one", "rightAnswer": "The right one", "correctAnswer": "The left one"}
wait 7
