# The name of a player stands as it was typed.
game
server G2C_RESULT {"code": 20002, "arguments": ["#red#brBob"]}
tip "##red##brBob is offline."
server G2C_RESULT {"code": 20002, "arguments": ["1e5"]}
tip "1e5 is offline."
server G2C_RESULT {"code": 20002, "arguments": ["007"]}
tip "007 is offline."
