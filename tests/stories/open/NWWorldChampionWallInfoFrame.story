game
open NWWorldChampionMainFrame
wait 0.5
press NWWorldChampionMainFrame/in2
wait 0.5
server G2C_GUOZHANCST_WALL_DETAIL {"wall": {"x": 2, "y": 1, "hp": 61700, "maxHp": 100000}, "defenseList": [{"id": 900002, "name": "Edda", "level": 48, "body": 101, "serverId": 2, "queue": [101, 122]}, {"id": 900006, "name": "Falk", "level": 45, "body": 122, "serverId": 2, "queue": [122]}]}
