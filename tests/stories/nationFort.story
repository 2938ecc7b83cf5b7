# Neighbours help to take a rich point. There the hero builds a fort, from which his queue marches on.
hero level 60
game
pet 115 60
pet 138 60
pet 136 60
game
open NatiomWarActivityFrame
press NatiomWarActivityFrame/enter
wait 4
press NationWarMainFrame/page1/cell4_8
wait 0.5
press NationWarPointFrame/fight
wait 0.5
press NationWarChooseStartFrame/row1/btn
wait 0.5
press NationWarStartGoFrame/fightType_btn2
wait 0.5
press "NationWarEmbattaleFrame/row1"
press "NationWarEmbattaleFrame/row2"
press "NationWarEmbattaleFrame/row3"
drag NationWarEmbattaleFrame/soldiers/choose_slider NationWarEmbattaleFrame/soldiers/next_btn
press NationWarEmbattaleFrame/sure
wait 0.8
tip GLOBAL_NATION_WAR_CONTENT48
time 1200
wait 2
press NationWarQueueInfoFrame/return
wait 0.5
time 3600
wait 2
press NationWarMainFrame/page1/cell4_8
wait 0.5
press NationWarPointFrame/collect
press ConfirmFrame/ok
wait 0.8
press NationWarPointFrame/collect
question "Collect the shells that lie here?#brNo shells lie here yet."
press ConfirmFrame/cancel
wait 0.5
server G2C_WAR_BASE {"base": {"shell": 299, "lastUpdateTime": 1700000000}}
press NationWarPointFrame/build
question "Build a fort for 300 shells? It is done in 2 hours.#brNot enough shells. Your lands make them, and so does your house in the city."
press ConfirmFrame/cancel
wait 0.5
server G2C_WAR_BASE {"base": {"shell": 300, "lastUpdateTime": 1700000000}}
press NationWarPointFrame/build
question GLOBAL_NATION_WAR_CONTENT78 300 2
press ConfirmFrame/ok
wait 0.5
time 7200
wait 2
press NationWarPointFrame/close_btn
wait 0.5
press NationWarMainFrame/page1/cell7_5
wait 0.5
press NationWarPointFrame/fight
wait 0.5
press "NationWarChooseStartFrame/row2/btn"
wait 0.5
press NationWarPointQueueInfoFrame/fight
wait 0.5
grey NationWarStartGoFrame/fightType_btn1
press NationWarStartGoFrame/fightType_btn4
wait 0.5
tip GLOBAL_NATION_WAR_CONTENT49
hidden NationWarPointFrame
