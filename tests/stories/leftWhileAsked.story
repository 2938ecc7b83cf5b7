# The game ends while two questions wait.
game
server G2C_MARRY_PARTING {"name": "Alder", "mate": 7}
server G2C_WORLDQUESTION_END {"score": 12, "rank": 3}
question MATE_PART_ASK "Alder"
