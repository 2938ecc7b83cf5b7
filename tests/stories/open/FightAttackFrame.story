game
cutin 201 101
