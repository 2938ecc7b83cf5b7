# The server has told of the singles' day, and tells who is loved best. The realm, where no festival is held, answers later.
game
slow 0.9
server G2C_FESTIVAL_SINGLEDAY {"startTime": 1699900000, "endTime": 1700500000, "rewardList": [60]}
wait 1
open LonelyDayRankFrame
server G2C_FESTIVAL_SINGLEDAY_RANK {"rows": [{"id": 5, "name": "Bryony", "body": 136, "level": 44, "lover": 310}, {"id": 6, "name": "Ulric", "body": 125, "level": 36, "lover": 240}, {"id": 7, "name": "Zora", "body": 101, "level": 75, "lover": 185}, {"id": 8, "name": "Edda", "body": 139, "level": 48, "lover": 120}], "myPoint": 17, "myRank": 42}
wait 0.9
slow 0
