game
server G2C_MAP_ENTER {"mapId": 50331, "x": 640, "y": 1000}
server G2C_UNION_WAR {"global": true, "inside": true, "state": {"stage": 3, "next": 1700001100}, "room": 2, "myUnion": [{"id": 1, "logo": 1, "name": "Amber Lantern"}], "enemyUnion": [{"id": 9, "logo": 2, "name": "Sons of the Tide"}], "myUnionScore": 45, "enemyUnionScore": 42}
