# A hero storms the castle of another server: he takes a part of its wall, hits it, and reads what that was worth.
game
time 60000
open NationWarMainFrame
wait 1
press NationWarMainFrame/champion
wait 1
grey NWWorldChampionActivityFrame/attack
press NWWorldChampionActivityFrame/attack
tip NW_WORLD_CHAMPION_CONTENT27 "20:00"
time 16000
press NWWorldChampionActivityFrame/return
wait 0.5
press NationWarMainFrame/champion
wait 1
text NWWorldChampionActivityFrame/info "The siege begins at 20:00 server time"
grey NWWorldChampionActivityFrame/defence
press NWWorldChampionActivityFrame/defence
tip NW_WORLD_CHAMPION_CONTENT13
press NWWorldChampionActivityFrame/attack
wait 1

# Before the evening nobody fights yet.
text NWWorldChampionMainFrame/notice "The siege begins at 20:00 server time"
press NWWorldChampionMainFrame/out3
wait 0.5
grey NWWorldChampionWallInfoFrame/attack
press NWWorldChampionWallInfoFrame/attack
tip "The siege begins at 20:00 server time"
wait 0.5
press "NationWarEmbattaleFrame/Oak Stag"
press NationWarEmbattaleFrame/sure
wait 0.5
tip RESULT_SIEGE_SOON "20:00"
time 2560
wait 1

# The outer wall still keeps him from the inner one.
press NWWorldChampionMainFrame/in2
wait 0.5
grey NWWorldChampionWallInfoFrame/attack
press NWWorldChampionWallInfoFrame/attack
tip NW_WORLD_CHAMPION_CONTENT24
wait 0.5
press "NationWarEmbattaleFrame/Oak Stag"
press NationWarEmbattaleFrame/sure
wait 0.5
tip NW_WORLD_CHAMPION_CONTENT24
shown NWWorldChampionWallInfoFrame
press NWWorldChampionWallInfoFrame/close_btn
wait 0.5

press NWWorldChampionMainFrame/out3
wait 0.5
text NWWorldChampionWallInfoFrame/name NW_WORLD_CHAMPION_CONTENT10 3
ready NWWorldChampionWallInfoFrame/attack
press NWWorldChampionWallInfoFrame/attack
wait 0.5
press NationWarEmbattaleFrame/sure
tip GLOBAL_NATION_WAR_CONTENT124
press "NationWarEmbattaleFrame/Oak Stag"
press "NationWarEmbattaleFrame/Ash Fox"
press NationWarEmbattaleFrame/soldiers/choose_slider
press NationWarEmbattaleFrame/equips/choose_slider
# a late word of who is out takes no weapon away
server G2C_GUOZHAN_PETS_OUT {"pets": []}
text NationWarEmbattaleFrame/equip_count "From your armoury: 750/1500"
press NationWarEmbattaleFrame/preview
wait 0.5
press NationWarFightQueueInfoFrame/pets/pet1
wait 0.5
press NationWarPetInfoFrame/add_rune
wait 0.5
text NationWarAllocRuneFrame/row1/name "Badger rune: grade C at least"
press "NationWarAllocRuneFrame/row1/card"
wait 0.5
shown NationWarPetInfoFrame/rune
press NationWarPetInfoFrame/return
wait 0.5
press NationWarFightQueueInfoFrame/return
wait 0.5
press NationWarEmbattaleFrame/sure
wait 0.5
tip GLOBAL_NATION_WAR_CONTENT49
press NWWorldChampionMainFrame/queues
wait 0.5
press NWWorldChampionQueueInfoFrame/menu2
text NWWorldChampionQueueInfoFrame/row1/what NW_WORLD_CHAMPION_CONTENT15
press NWWorldChampionQueueInfoFrame/return

# Nobody can be in two places.
wait 0.5
press NWWorldChampionMainFrame/out5
wait 0.5
press NWWorldChampionWallInfoFrame/attack
wait 0.5
press "NationWarEmbattaleFrame/Oak Stag"
tip GLOBAL_NATION_WAR_PET_OUT
press NationWarEmbattaleFrame/return
wait 0.5
press NWWorldChampionWallInfoFrame/close_btn

wait 0.5
# whoever watches his army on its way sees it arrive
press NWWorldChampionMainFrame/queues
wait 37
tip "Outer wall 3: taken (+20 points)"
wait 8
hidden NWWorldChampionQueueInfoFrame/row1
press NWWorldChampionQueueInfoFrame/menu1
text NWWorldChampionQueueInfoFrame/row1/what NW_WORLD_CHAMPION_CONTENT14
press NWWorldChampionQueueInfoFrame/return
wait 0.5
press NWWorldChampionMainFrame/out3
wait 0.5
press NWWorldChampionWallInfoFrame/holder1
wait 0.5
hidden NationWarPlayerQueueInfoFrame/recall
press NationWarPlayerQueueInfoFrame/return
wait 0.5
press NWWorldChampionWallInfoFrame/hit
wait 0.5
text NWWorldChampionWallInfoFrame/health "98.0%"
grey NWWorldChampionWallInfoFrame/hit
press NWWorldChampionWallInfoFrame/hit
tip NW_WORLD_CHAMPION_CONTENT28
press NWWorldChampionWallInfoFrame/close_btn
wait 0.5
press NWWorldChampionMainFrame/records
wait 0.5
shown NWWorldChampionFightRecordFrame/row1
server G2C_GUOZHANCST_PLAYER_RECORD {"records": [{"code": "atklost", "x": 2, "y": 1, "score": 3}]}
image NWWorldChampionFightRecordFrame/row1/badge bai
press NWWorldChampionFightRecordFrame/return
wait 0.5
press NWWorldChampionMainFrame/scores
wait 0.5
shown NWWorldChampionScoreFrame/players/Rowan
press NWWorldChampionScoreFrame/menu2
wait 0.5
shown NWWorldChampionScoreFrame/servers/S1
text NWWorldChampionScoreFrame/own LEGION_WARFARE_CONTENT37 21
press NWWorldChampionScoreFrame/return

# When it is over, everybody gets his share and his queues come home.
time 7200
wait 2
text NWWorldChampionMainFrame/time NW_WORLD_CHAMPION_CONTENT25 "00:00:00"
text NWWorldChampionMainFrame/notice NW_WORLD_CHAMPION_CONTENT27 "20:00"
press NWWorldChampionMainFrame/in2
wait 0.5
grey NWWorldChampionWallInfoFrame/attack
press NWWorldChampionWallInfoFrame/attack
tip NW_WORLD_CHAMPION_CONTENT27 "20:00"
wait 0.5
press NationWarEmbattaleFrame/return
wait 0.5
press NWWorldChampionWallInfoFrame/close_btn
wait 0.5
press NWWorldChampionMainFrame/return
wait 0.5
text NWWorldChampionActivityFrame/info TROOPS_TEXT47
