game
server G2C_FACTIONWAR_READY {"inside": true, "state": {"status": 5, "next": 1}}
