game
during BrokenHistory
wait 0.5
server G2C_ROBBER_REFRESH_TIME {"mapId": 50014, "boss": 1, "hard": 1700000600}
