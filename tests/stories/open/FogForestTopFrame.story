game
server G2C_MAP_ENTER {"mapId": 50301, "x": 640, "y": 1045}
server G2C_FOG_FOREST {"record": {"inside": true, "layer": 3}}
