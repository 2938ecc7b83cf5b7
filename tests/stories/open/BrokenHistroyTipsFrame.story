game
during BrokenHistory
wait 0.5
server G2C_RESULT {"code": 16012, "arguments": ["Ada Flint"]}
server G2C_RESULT {"code": 16013, "arguments": ["Ada Flint"]}
