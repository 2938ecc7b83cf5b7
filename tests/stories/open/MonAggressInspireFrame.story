game
server G2C_MAP_ENTER {"mapId": 50342, "x": 640, "y": 1000}
server G2C_MAP_PEOPLE {"people": [{"id": 1, "name": "The Goblin King", "art": 3119, "x": 640, "y": 640, "waits": true, "percent": 180}]}
server G2C_BOSS_EVENT {"event": 1, "inside": true, "openTime": 1700000000, "damage": 15850, "allDamage": 5140000, "rank": 4, "round": 1, "roundEnd": 1700001200, "waitUntil": 1700000060, "hp": 524320, "maxHp": 900000, "march": 60, "best": [{"name": "Una Crane", "damage": 249900}, {"name": "Rhea Thorn", "damage": 228700}, {"name": "Ada Reed", "damage": 221900}]}
open MonAggressInspireFrame
