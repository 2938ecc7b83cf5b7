# Whose VIP level rises while he faces his opponent waits no second longer for their fight.
game
abroad ladder
server G2C_LEAGUE_ROOM {"state": 3, "self": {"id": 2000009}, "target": {"id": 7, "name": "Fern", "body": 101, "level": 30}}
wait 3
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "3"}]}
wait 2.5
sent C2G_LEAGUE_START_BATTLE {}
