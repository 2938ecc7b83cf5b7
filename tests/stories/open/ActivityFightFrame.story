game
before activity
