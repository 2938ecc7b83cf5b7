game
# the realm, where nobody rides now, answers later
slow 0.9
server G2C_RUNRUNRUN_STATE {"state": {"bigState": 3, "smallState": 2, "runTime": 1700000200}, "inside": true}
server G2C_RUNRUNRUN_MATCH {"race": {"riders": [{"id": 1, "name": "Bryony", "body": 136, "at": 12000}, {"id": 2, "name": "Ulric", "body": 136, "at": 9000}]}}
wait 1
