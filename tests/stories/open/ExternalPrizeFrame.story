game
server G2C_FOG_FOREST {"record": {"inside": true, "layer": 3}}
press FogForestTopFrame/marker1
wait 0.3
