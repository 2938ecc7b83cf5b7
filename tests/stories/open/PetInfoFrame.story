game
server G2C_CHANNEL_PET {"pet": {"entry": 124, "level": 44, "star": 3, "quality": 2, "combateForce": 5230}}
wait 0.5
