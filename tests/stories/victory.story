# A won stage: what everybody has learned, the prizes, and the ways back to the map and into the stage again.
passed 1012
game
wait 0.5
server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1002, "events": [{"what": 15, "value": 1}]}}
server G2C_FIGHT_RESULT {"won": true, "atOnce": true, "param": {"fightType": 1, "commonList": {"star": 5, "plrExp": 2200, "funds": 320, "petExp": [{"entry": 138, "before": 0, "gained": 0}, {"entry": 101, "before": 20, "gained": 440}, {"entry": 104, "before": 0, "gained": 440}, {"entry": 102, "before": 10, "gained": 40}], "itemList": [{"entry": 40001, "count": 3}, {"entry": 1003}], "starItem": 61001}}}
# a touch brings the final picture, but not before the numbers count
wait 0.7
tap 320 20
text FightPrizeFrame/exp_window_heroexp_num ""
wait 0.4
tap 320 20
# the hero has grown: his new level comes before the ways out
text HeroLevelUpFrame/level "Lv.39"
hidden FightPrizeFrame/return
tap 320 300
text FightPrizeFrame/exp_window_herolevel "39"
text FightPrizeFrame/exp_window_heroexp_num "2200"
# who has learned nothing, or is no pet of the hero, takes no place
text FightPrizeFrame/gained1 "XP+440"
text FightPrizeFrame/newLevel1 "Lv18"
text FightPrizeFrame/gained2 "XP+40"
hidden FightPrizeFrame/newLevel2
hidden FightPrizeFrame/cell3
text FightPrizeFrame/specItem_item_imb1/count "x3"
text FightPrizeFrame/specItem_item_imb2/count ""
shown FightPrizeFrame/specItem_xing3
press FightPrizeFrame/specItem_item_imb3
hidden ItemHintFrame
press FightPrizeFrame/specItem_item_imb8
shown ItemHintFrame
tap 320 300
press FightPrizeFrame/record
tip RECORD_OPEN_TIPS
# the stage again, and this time for real
press FightPrizeFrame/reChallenge
sent C2G_FIGHT_ENTER_CAMPAIGN {"index": 1002}
wait 1
hidden FightPrizeFrame
wait 60
text FightPrizeFrame/exp_window_herojinbi_num "280"
press FightPrizeFrame/return
sent C2G_FIGHT_LEAVE
wait 0.5
hidden FightPrizeFrame
shown MainMenuFrame
# who is tired may only leave
hero power 3
game
wait 0.5
server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1002, "events": [{"what": 15, "value": 1}]}}
server G2C_FIGHT_RESULT {"won": true, "atOnce": true, "param": {"fightType": 1, "commonList": {"star": 1, "itemList": [{"entry": 40001}]}}}
wait 8
shown FightPrizeFrame/return
# a level that he gets meanwhile does not play all of it again
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "39"}]}
shown FightPrizeFrame/return
hidden FightPrizeFrame/reChallenge
hidden FightPrizeFrame/specItem
text FightPrizeFrame/allItem_item_imb1/name "Stamina potion"
press FightPrizeFrame/return
wait 1
# the battle that opens the log is the first that can be read
server G2C_FIGHT_BEGIN {"record": {"type": 1, "stage": 1024, "events": [{"what": 15, "value": 1}]}}
server G2C_FIGHT_RESULT {"won": true, "atOnce": true, "param": {"fightType": 1, "commonList": {"star": 1}}}
wait 8
press FightPrizeFrame/record
shown FightRecordFrame
