# A queue takes a point of the nation war, and more soldiers follow it from the base.
game
open NationWarMainFrame
wait 1
press NationWarMainFrame/page1/cell8_9
wait 0.5
press NationWarPointFrame/fight
wait 0.5
press NationWarChooseStartFrame/row1/btn
wait 0.5
text NationWarStartGoFrame/cost GLOBAL_NATION_WAR_CONTENT19 2 10
press NationWarStartGoFrame/fightType_btn4
wait 0.5
press "NationWarEmbattaleFrame/Oak Stag"
press NationWarEmbattaleFrame/soldiers/choose_slider
press NationWarEmbattaleFrame/sure
wait 1
time 7200
wait 1
press NationWarQueueInfoFrame/return
wait 0.5
press NationWarMainFrame/page1/cell8_9
wait 0.5
press NationWarPointFrame/slot1/head1
wait 0.5
press NationWarPlayerQueueInfoFrame/add_soldiers
wait 0.5
# whoever has none learns where they come from
server G2C_WAR_BASE {"base": {}}
press NationWarAllocSoldierFrame/sure_refusal
tip WAR_NO_SOLDIERS
press NationWarAllocSoldierFrame/return
wait 0.5
press NationWarPlayerQueueInfoFrame/add_soldiers
wait 0.5
# they need moves, as an army does. One that comes meanwhile counts at once
server G2C_GUOZHAN_PLAYER {"moveValue": 0, "city_x": 4, "city_y": 4}
grey NationWarAllocSoldierFrame/sure
press NationWarAllocSoldierFrame/sure_refusal
tip NATIONWAR_BUILD_CONTENT38
press NationWarAllocSoldierFrame/count/choose_slider
server G2C_GUOZHAN_PLAYER {"moveValue": 9, "city_x": 4, "city_y": 4}
ready NationWarAllocSoldierFrame/sure
press NationWarAllocSoldierFrame/sure
sent C2G_GUOZHAN_ADD_SOLDIER {"point": {"kind": 2, "a": 9, "b": 8}, "count": 1335}
wait 1
shown NationWarQueueInfoFrame

# An army that is full takes no more, and says so.
time 7200
wait 1
press NationWarQueueInfoFrame/return
wait 0.5
press NationWarMainFrame/page1/cell8_9
wait 0.5
press NationWarPointFrame/slot1/head1
wait 0.5
press NationWarPlayerQueueInfoFrame/add_soldiers
wait 0.5
press NationWarAllocSoldierFrame/full
press NationWarAllocSoldierFrame/sure
wait 1
time 7200
wait 1
press NationWarQueueInfoFrame/return
wait 0.5
press NationWarMainFrame/page1/cell8_9
wait 0.5
press NationWarPointFrame/slot1/head1
wait 0.5
press NationWarPlayerQueueInfoFrame/add_soldiers
wait 0.5
press NationWarAllocSoldierFrame/sure_refusal
tip RESULT_NATION_FULL
