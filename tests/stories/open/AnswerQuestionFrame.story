game
server G2C_WORLDQUESTION_INFO {"score": 12, "rank": 4, "followTimes": 3, "doubleScoreTimes": 2}
server G2C_WORLDQUESTION {"questionIndex": 14, "questionTime": 1700000026, "index": 1, "leftAnswer": "The right ones", "rightAnswer": "The left ones", "correctAnswer": "The left ones"}
wait 6
