game
server G2C_MAP_ENTER {"mapId": 50014, "x": 640, "y": 1000}
server G2C_MAP_PEOPLE {"people": [{"id": 900001, "name": "Alder", "art": 105, "level": 17, "x": 800, "y": 900}]}
wait 0.2
tap 480 340
