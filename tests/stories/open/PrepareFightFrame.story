game
server G2C_FOG_FOREST {"record": {"inside": true, "layer": 3}}
server G2C_FOG_FOREST_BOSS {}
wait 0.3
