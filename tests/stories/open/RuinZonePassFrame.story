game
server G2C_INSTANCE_PASS {"instance": 2, "layer": 4, "prizes": [{"entry": 40314}, {"entry": 50001, "count": 4000}]}
wait 0.5
