# Each kind of battle has an end of its own.
game
wait 0.5
# the arena tells the new rank
server G2C_FIGHT_BEGIN {"record": {"type": 4, "events": [{"what": 15, "value": 1}]}}
server G2C_FIGHT_RESULT {"won": true, "atOnce": true, "param": {"fightType": 4, "commonList": {"jjcRank": 214, "jjPoint": 30}}}
wait 3
text FightPrizeFrame/rank "214"
text FightPrizeFrame/points "+30"
hidden FightPrizeFrame/allItem
hidden FightPrizeFrame/reChallenge
press FightPrizeFrame/return
# the boss of the world and a recruit who brings nothing end at once
server G2C_FIGHT_BEGIN {"record": {"type": 15, "events": [{"what": 15, "value": 1}]}}
server G2C_FIGHT_RESULT {"won": true, "atOnce": true, "param": {"fightType": 15}}
sent C2G_FIGHT_LEAVE
hidden FightPrizeFrame
server G2C_FIGHT_BEGIN {"record": {"type": 14, "events": [{"what": 15, "value": 1}]}}
server G2C_FIGHT_RESULT {"won": true, "atOnce": true, "param": {"fightType": 14}}
sent C2G_FIGHT_LEAVE
hidden FightPrizeFrame
wait 0.5
# a newer server may know battles that last longer
server G2C_FIGHT_BEGIN {"record": {"type": 99}}
wait 1
text FightTimeFrame/time "03:50"
server G2C_FIGHT_RESULT {"won": true, "atOnce": true, "param": {"fightType": 99}}
wait 3
press FightPrizeFrame/return
wait 0.5
# the league shows the hero above, whoever has won
server G2C_FIGHT_BEGIN {"record": {"type": 7, "events": [{"what": 15, "value": 2}]}}
server G2C_FIGHT_RESULT {"atOnce": true, "param": {"fightType": 7, "wudouList": [{"roleId": 5, "name": "Sorrel", "head": 115}, {"roleId": 6, "name": "Rowan", "head": 101}]}}
text FightPVPFrame/upper_name "Rowan"
image FightPVPFrame/upper_mark "bai"
image FightPVPFrame/lower_mark "sheng"
press FightPVPFrame/return
sent C2G_FIGHT_LEAVE
# on the map things change hands
server G2C_FIGHT_BEGIN {"record": {"type": 2, "events": [{"what": 15, "value": 2}]}}
server G2C_FIGHT_RESULT {"atOnce": true, "param": {"fightType": 2, "pk": {"piece": 40002, "pieceCount": -3, "ticket": -1, "status": 96}}}
hidden FightPkPrizeFrame/playerInfo
text FightPkPrizeFrame/hero_count1 "-3"
text FightPkPrizeFrame/target_count1 "3"
text FightPkPrizeFrame/hero_count2 "-1"
text FightPkPrizeFrame/hero_status HUNDUNSHIJIE44
hidden FightPkPrizeFrame/target_status
press FightPkPrizeFrame/return
# a mine's guard stands alone, whoever else is named
server G2C_FIGHT_BEGIN {"record": {"type": 3, "events": [{"what": 15, "value": 1}]}}
server G2C_FIGHT_RESULT {"won": true, "atOnce": true, "param": {"fightType": 3, "relicFightInfo": {"guard": 101, "leftTeam": [{"name": "Rowan"}], "rightTeam": [{"name": "Fern"}, {"name": "Sorrel"}]}}}
text WarfareTeamAccountFrame/member1_name1 MY_RELIC_TEXT9
hidden WarfareTeamAccountFrame/member1_head2
press WarfareTeamAccountFrame/return
# a floor of the tower leads on to the next one behind a black screen
during SkyTower
server G2C_DAILY_ENTER_FLOOR {"currentFloor": 1}
server G2C_FIGHT_BEGIN {"record": {"type": 13, "events": [{"what": 15, "value": 1}]}}
server G2C_FIGHT_RESULT {"won": true, "atOnce": true, "param": {"fightType": 13, "baoxiang": [40021]}}
wait 8
text FightPrizeFrame/specItem_item_imb8/name "Chest of choice"
press FightPrizeFrame/return
sent nothing
wait 0.6
sent C2G_FIGHT_LEAVE
tip "next floor"
hidden FightPrizeFrame
# who climbs with a team hears of a key that the floor gave, before they go on by themselves
server G2C_TEAM {"members": [{"id": 1, "name": "Alder"}], "teamState": 1}
server G2C_FIGHT_BEGIN {"record": {"type": 13, "events": [{"what": 15, "value": 1}]}}
server G2C_SKYTOWER_KEY {"entry": 40008}
server G2C_FIGHT_RESULT {"won": true, "atOnce": true, "param": {"fightType": 13}}
wait 5
text SkyTowerGetEnterKeyFrame/content "Chaos token"
wait 4
hidden FightPrizeFrame
