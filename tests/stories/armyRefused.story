# An army that was refused is formed anew, as is the next one after it has set out.
game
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
press "NationWarEmbattaleFrame/crops2"
press NationWarEmbattaleFrame/soldiers/choose_slider
press "NationWarEmbattaleFrame/row1"
press "NationWarEmbattaleFrame/row2"
server G2C_GUOZHAN_PLAYER {"city_x": 6, "city_y": 6}
press NationWarEmbattaleFrame/sure
wait 0.5
tip GLOBAL_NATION_WAR_CONTENT35
press NationWarStartGoFrame/fightType_btn4
wait 0.5
text NationWarEmbattaleFrame/soldier_count "From your barracks: 0/6200"
press "NationWarEmbattaleFrame/crops2"
press NationWarEmbattaleFrame/soldiers/choose_slider
press "NationWarEmbattaleFrame/row1"
press "NationWarEmbattaleFrame/row2"
server G2C_GUOZHAN_PLAYER {"city_x": 6, "city_y": 6, "moveValue": 18}
press NationWarEmbattaleFrame/sure
wait 0.5
sent C2G_GUOZHAN_FIGHT {"order": {"crops": 2, "soldierCount": 2500}}
wait 1
press NationWarQueueInfoFrame/return
wait 0.5
press NationWarMainFrame/page1/cell8_9
wait 0.5
press NationWarPointFrame/fight
wait 0.5
press NationWarChooseStartFrame/row1/btn
wait 0.5
press NationWarStartGoFrame/fightType_btn4
wait 0.5
text NationWarEmbattaleFrame/soldier_count "From your barracks: 0/3700"
press NationWarEmbattaleFrame/return
wait 0.5
press NationWarStartGoFrame/close_btn
wait 0.5
press NationWarPointFrame/close_btn
wait 0.5

# In the city it is there at once.
press NationWarMainFrame/find
wait 0.5
type NationWarFindPointFrame/number3 "13"
type NationWarFindPointFrame/number4 "6"
press NationWarFindPointFrame/find_city
wait 0.5
press NationWarPointFrame/fight
wait 0.5
press NationWarStartGoFrame/fightType_btn4
wait 0.5
press "NationWarEmbattaleFrame/row3"
press NationWarEmbattaleFrame/soldiers/choose_slider
press NationWarEmbattaleFrame/sure
wait 0.5
press NationWarPointFrame/close_btn
wait 0.5
press NationWarMainFrame/find
wait 0.5
type NationWarFindPointFrame/number3 "12"
type NationWarFindPointFrame/number4 "6"
press NationWarFindPointFrame/find_city
wait 0.5
press NationWarPointFrame/fight
wait 0.5
press NationWarStartGoFrame/fightType_btn4
wait 0.5
text NationWarEmbattaleFrame/soldier_count "From your barracks: 0/1850"
# whoever has none learns where they come from
server G2C_WAR_BASE {"base": {}}
press NationWarEmbattaleFrame/soldiers/choose_slider_refusal
tip WAR_NO_SOLDIERS
