game
during BrokenHistory
wait 0.5
server G2C_RESULT {"code": 16020, "arguments": ["Ada Flint"]}
server G2C_RESULT {"code": 16024, "arguments": ["Ada Flint"]}
