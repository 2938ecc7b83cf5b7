game
server G2C_MAP_ENTER {"mapId": 50321, "x": 640, "y": 1000}
server G2C_FACTIONWAR_READY {"global": true, "inside": true, "state": {"status": 5, "next": 1700001100}, "myLegionInfo": {"id": 1, "icon": 1, "memberCount": 25, "score": 45, "name": "Amber Lantern"}, "otherLegionInfo": {"id": 9, "icon": 2, "memberCount": 22, "score": 42, "name": "Sons of the Tide"}, "waitUntil": 1700000050}
