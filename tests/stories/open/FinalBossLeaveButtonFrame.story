game
server G2C_MAP_ENTER {"mapId": 50341, "x": 640, "y": 740}
server G2C_MAP_PEOPLE {"people": [{"id": 1, "name": "The Old Dragon", "art": 3109, "x": 640, "y": 620, "waits": true, "percent": 220}]}
server G2C_BOSS_EVENT {"event": 0, "inside": true, "openTime": 1700000000, "damage": 15850, "allDamage": 5140000, "rank": 4, "fights": 2, "waitUntil": 1700000060, "best": [{"name": "Una Crane", "damage": 249900}, {"name": "Rhea Thorn", "damage": 228700}, {"name": "Ada Reed", "damage": 221900}]}
