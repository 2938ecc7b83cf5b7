game
server G2C_FOG_FOREST {"record": {"inside": true, "layer": 3}}
server G2C_FOG_FOREST_JUMP {"layer": 4}
wait 0.5
