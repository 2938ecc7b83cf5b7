# Whether somebody has moves left to help a neighbour, his server decides. What is known of it he reads before.
hero level 60
game
open NatiomWarActivityFrame
press NatiomWarActivityFrame/enter
wait 4
server G2C_GUOZHAN_PLAYER {"moveValue": 0, "city_x": 4, "city_y": 4}
press NationWarMainFrame/page1/cell4_8
wait 0.5
grey NationWarPointFrame/assist
press NationWarPointFrame/assist
tip RESULT_NATION_POINTS
wait 0.5
press "NationWarEmbattaleFrame/row1"
press NationWarEmbattaleFrame/sure
wait 0.5
sent C2G_GUOZHAN_ASSIST_DEFENCE {}
tip GLOBAL_NATION_WAR_CONTENT49
hidden NationWarPointFrame
