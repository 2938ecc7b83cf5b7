game
server G2C_FOG_FOREST {"record": {"inside": true, "layer": 3}}
