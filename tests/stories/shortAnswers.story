# Another server leaves out what its player knows or can find himself: a name, which battle it is, whose pets were asked
# for, and what lies in a cell of the wheel.
item 40002 30
game
open RevengeListFrame
wait 0.5
server G2C_ROBBER_KILLER_LIST {"killers": [{"time": 1700000000, "id": 2000017}]}
tap 466 124
sent C2G_ROBBER_KILL_POS {"id": 2000017}
press RevengeListFrame/return
wait 0.5
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/enter
wait 0.5
server G2C_ROBBER_QUERY_COPYMAP {"roomList": [{"people": 77}]}
text BrokenHistroyActivityListFrame/row1/people "Players: 77"
press BrokenHistroyActivityListFrame/return
wait 0.5
press BrokenHistroyHintFrame/return
wait 0.5
press BrokenHistroyFrame/return
wait 0.5

open NWWorldChampionMainFrame
wait 0.5
press NWWorldChampionMainFrame/in2
wait 0.5
server G2C_GUOZHANCST_WALL_DETAIL {"wall": {"x": 2, "y": 1, "hp": 617, "maxHp": 1000}, "defenseList": [{"id": 900002, "level": 48, "queue": [101]}]}
press NWWorldChampionWallInfoFrame/holder1
wait 0.5
press NationWarPlayerQueueInfoFrame/return
wait 0.5
press NWWorldChampionWallInfoFrame/close_btn
wait 0.5
press NWWorldChampionMainFrame/return
wait 0.5

open NationWarFightRecordFrame
wait 0.5
server G2C_GUOZHAN_RECORDS {"battles": [{"videoId": 1700000000, "result": 2, "attackList": [{"id": 7, "name": "Wendel"}]}]}
press NationWarFightRecordFrame/row1/replay
server G2C_GUOZHAN_RECORD_INFO {"report": {"totalResoures": 60, "getResoures": 60}}
text NationWarFightInfoFrame/row1/line "Wendel attacks Guards."
press NationWarFightInfoFrame/return
press NationWarFightRecordFrame/return
wait 0.5

open NationWarMainFrame
wait 1
press NationWarMainFrame/page1/cell8_9
wait 0.5
press NationWarPointFrame/fight
wait 0.5
press NationWarChooseStartFrame/row1/btn
wait 0.5
press NationWarStartGoFrame/fightType_btn4
wait 0.5
press NationWarEmbattaleFrame/row1
press NationWarEmbattaleFrame/preview
wait 0.5
server G2C_GUOZHAN_FIGHT_QUEUE {"queue": {"fightData": {"maxHP": 1000, "cropsMaxNum": 100}}}
shown NationWarFightQueueInfoFrame/figures

server G2C_DRAGON_QUEST_INFO {"bossCount": 3, "currentevent": "player", "player": {"power": 7400}}
open BraveTrialsMainFrame
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press BTPlrDialogueFrame/close_btn
wait 0.5

slow 2
open TimeBoxEquipLottoFrame
wait 0.5
press TimeBoxEquipLottoFrame/btn_lotto
server G2C_ROBBER_LOTTERY {"infoList": [{"stopIndex": 2}]}
wait 3.5
text TimeBoxShowTipsFrame/equipname "Frost Sword"
