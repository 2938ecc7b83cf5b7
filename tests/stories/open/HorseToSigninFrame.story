game
# the realm, where nobody rides now, answers later
slow 0.9
server G2C_RUNRUNRUN_STATE {"state": {"bigState": 2, "runTime": 1700086300}, "racers": [{"id": 1, "name": "Bryony", "body": 136, "level": 46}, {"id": 2, "name": "Ulric", "body": 125, "level": 53}, {"id": 3, "name": "Elspeth Hale", "body": 101, "level": 49}, {"id": 4, "name": "Dorian Thorn", "body": 116, "level": 60, "vipLevel": 3}, {"id": 5, "name": "Viggo Heath", "body": 119, "level": 53}, {"id": 6, "name": "Odette Pike", "body": 120, "level": 54}, {"id": 7, "name": "Wendel", "body": 138, "level": 80}, {"id": 8, "name": "Thea", "body": 135, "level": 61}], "stakeMan": "Ulric"}
wait 1
open HorseToSigninFrame
slow 0
