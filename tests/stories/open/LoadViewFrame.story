game
server G2C_MARRY_WEDDING {"mate": "Zora"}
