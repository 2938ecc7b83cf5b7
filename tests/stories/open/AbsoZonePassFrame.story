game
server G2C_INSTANCE_PASS {"instance": 1, "layer": 4, "prizes": [{"entry": 70008}, {"entry": 50001, "count": 20000}]}
wait 0.5
