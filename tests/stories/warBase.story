# The war base: buildings, soldiers, trainings, runes and weapons, each with its price and its time.
hero gold 600
game
open NationWarMainFrame
wait 1
press NationWarMainFrame/base
wait 0.6
text NationWarMyBuildFrame/queues "0/1"
# nobody finds wood; a farm takes half a minute
press NationWarMyBuildFrame/slot7
wait 0.5
grey NationWarChooseBuildFrame/build5
press NationWarChooseBuildFrame/build5
tip NATIONWAR_BUILD_CONTENT33
press NationWarChooseBuildFrame/build4
wait 0.5
press NationWarBuildInfoFrame/build
sent C2G_WAR_BASE {"order": {"ask": 1, "num": 7, "kind": 4}}
wait 0.5
text NationWarMyBuildFrame/queues "1/1"
# the only builder is busy
press NationWarMyBuildFrame/slot8
wait 0.5
press NationWarChooseBuildFrame/build6
wait 0.5
grey NationWarBuildInfoFrame/build
press NationWarBuildInfoFrame/build
tip RESULT_WAR_BASE_QUEUES
wait 0.5
time 30
wait 4
text NationWarMyBuildFrame/queues "0/1"
image NationWarMyBuildFrame/slot7 gzxt_grly_nongTian
# it fills, slowly at first, and the slot stays the one that was asked about
press NationWarMyBuildFrame/slot7
wait 0.5
time 7200
wait 1
text NationWarBuildInfoFrame/text "Level 1#brGrain for hungry soldiers. Its barn is full after 8 hours.#br#brThe next level needs:#br 400#br 400#br#brIn store:  216"
press NationWarBuildInfoFrame/destroy
press ConfirmFrame/wnd/ok
sent C2G_WAR_BASE {"order": {"ask": 3, "num": 7}}
wait 0.8
hidden NationWarBuildInfoFrame
image NationWarMyBuildFrame/slot7 ""
# soldiers take their time
press NationWarMyBuildFrame/slot1
wait 0.5
press NationWarBuildInfoFrame/enter
wait 0.5
grey NationWarCallSoldierFrame/call
press NationWarCallSoldierFrame/count/choose_slider
press NationWarCallSoldierFrame/call
sent C2G_WAR_BASE {"order": {"ask": 7, "num": 1, "count": 2900}}
wait 0.5
hidden NationWarCallSoldierFrame/call
time 1450
wait 4
text NationWarCallSoldierFrame/soldiers "9100/12000"
shown NationWarCallSoldierFrame/call
back
wait 0.5
back
wait 0.5
# what is trained can be had at once, for shells
press NationWarMyBuildFrame/slot4
wait 0.5
press NationWarBuildInfoFrame/enter
wait 0.5
press NationWarTrainBuildFrame/item1
wait 0.5
grey NationWarSoldierInfoFrame/levelUp
press NationWarSoldierInfoFrame/levelUp
tip NATIONWAR_BUILD_CONTENT35
press NationWarSoldierInfoFrame/return
wait 0.5
press NationWarTrainBuildFrame/item2
wait 0.5
press NationWarSoldierInfoFrame/levelUp
wait 0.5
press NationWarSoldierInfoFrame/fast
question NATIONWAR_BUILD_CONTENT54 "30"
press ConfirmFrame/wnd/ok
wait 0.5
shown NationWarSoldierInfoFrame/levelUp
back
wait 0.5
press NationWarTrainBuildFrame/troops
wait 0.5
press NationWarSoldierUpFrame/up1
wait 0.5
press NationWarSoldierAbilityInfoFrame/levelUp
sent C2G_WAR_BASE {"order": {"ask": 9, "kind": 1}}
wait 0.5
press NationWarSoldierUpFrame/up3
wait 0.5
grey NationWarSoldierAbilityInfoFrame/levelUp
press NationWarSoldierAbilityInfoFrame/levelUp
tip RESULT_WAR_BASE_TRAININGS
# what the stores hold after eight hours can be seen from the map
press NationWarSoldierAbilityInfoFrame/return
wait 0.5
back
wait 0.5
back
wait 0.5
back
wait 0.5
time 28800
wait 2
shown NationWarMyBuildFrame/slot2/btnTips
press NationWarMyBuildFrame/slot2
wait 0.5
press NationWarBuildInfoFrame/levelUp
question NATIONWAR_BUILD_CONTENT41 "04:00:00"
press ConfirmFrame/cancel
press NationWarBuildInfoFrame/collect
wait 0.5
grey NationWarBuildInfoFrame/collect
press NationWarBuildInfoFrame/return
wait 0.5
hidden NationWarMyBuildFrame/slot2/btnTips
shown NationWarMyBuildFrame/slot3/btnTips
# one rune is made at once, and nothing else is hurried
press NationWarMyBuildFrame/slot5
wait 0.5
press NationWarBuildInfoFrame/enter
wait 0.5
press NationWarSoldierRuneFrame/row1/make
wait 0.5
press NationWarRuneInfoFrame/order
wait 0.5
# the hall makes one thing at a time, and the others can be looked at meanwhile
grey NationWarSoldierRuneFrame/row2/make
press NationWarSoldierRuneFrame/row2/make
wait 0.5
grey NationWarRuneInfoFrame/order
press NationWarRuneInfoFrame/return
wait 0.5
press NationWarSoldierRuneFrame/row1/speedUp
press ConfirmFrame/wnd/ok
sent C2G_WAR_BASE {"order": {"ask": 6, "num": 5}}
wait 0.5
text NationWarSoldierRuneFrame/row1/count "x3"
