# How pets and skills fare in the contests.
game
open SecondMenuFrame
wait 0.5
press SecondMenuFrame/data
sent C2G_STATISTICS {"type": 1, "kind": 1}
wait 1
shown DataFrame/window_menu1_1scroll/row1
press DataFrame/first_menu2
wait 0.3
shown DataFrame/window_menu2_1scroll/row1
hidden DataFrame/window_menu1_1scroll
press DataFrame/rules
wait 0.5
press BossExplainFrame/close_btn
wait 0.5

# The best stand first, and of equals those who have fought more. Nobody knows the last skill.
press DataFrame/first_menu1
press DataFrame/second_menu14
wait 0.3
server G2C_STATISTICS {"type": 1, "kind": 4, "records": [{"id": 1, "winCount": 1, "lostCount": 1}, {"id": 2, "winCount": 3, "lostCount": 3}, {"id": 3, "winCount": 2, "lostCount": 1}, {"id": 77777, "winCount": 9}]}
text DataFrame/window_menu1_4scroll/row1/rate DATA_TIPS10 "66.66%"
text DataFrame/window_menu1_4scroll/row2/name "Arrow"
text DataFrame/window_menu1_4scroll/row3/name "Claws"

# A long touch explains a skill in passing, a short one opens its window.
keep DataFrame/window_menu1_4scroll/row2/icon
wait 1
shown CommonTipsFrame
lift
wait 0.3
hidden CommonTipsFrame
hidden SkillInfoFrame
press DataFrame/window_menu1_4scroll/row2/icon
wait 0.5
text SkillInfoFrame/name "Arrow"
press SkillInfoFrame/close_btn
wait 0.5

# Each contest has its own, and so has each kind of skill.
press DataFrame/second_menu12
wait 0.3
server G2C_STATISTICS {"type": 1, "kind": 2, "records": [{"id": 7071, "winCount": 1, "lostCount": 1}]}
text DataFrame/window_menu1_2scroll/row1/name "Tide Veil"
press DataFrame/first_menu4
wait 0.3
server G2C_STATISTICS {"type": 4, "kind": 1, "records": [{"id": 101, "winCount": 1, "lostCount": 1}]}
text DataFrame/window_menu4_1scroll/row1/name "Ash Fox"
press DataFrame/first_menu1

press DataFrame/second_menu11
wait 0.3
press DataFrame/window_menu1_1scroll/row1/detail
wait 1
shown DataPetFrame/partner4
shown DataPetFrame/stones/row1
press DataPetFrame/partner1
wait 0.5
text DisplayPetInfoFrame/card/level PET_NO_LEVEL
press DisplayPetInfoFrame/close_btn
press DataPetFrame/return
wait 1
hidden DataPetFrame

# The four worst stones of each colour, the worst first.
slow 0.5
press DataFrame/window_menu1_1scroll/row1/detail
server G2C_STATISTICS_PET {"entry": 130, "killer": [{"entry": 102, "count": 1}, {"entry": 103, "count": 4}], "magic": [{"id": 61001, "winCount": 3, "lostCount": 1, "colour": 2}, {"id": 61003, "winCount": 1, "lostCount": 7, "colour": 2}, {"id": 61001, "winCount": 1, "colour": 4}], "elemGem": [{"type": 1, "subType": 1, "level": 3, "winCount": 1, "lostCount": 2}]}
wait 1
hidden DataPetFrame/killer3
text DataPetFrame/stones/row1/rate1 "12.5%"
text DataPetFrame/stones/row1/count2 "3"
hidden DataPetFrame/stones/row1/stone3
text DataPetFrame/stones/row2/caption DATA_TIPS19 4
press DataPetFrame/checkBox2
text DataPetFrame/stones/row1/count1 "3"
press DataPetFrame/stones/row1/stone1
wait 0.5
shown ElemGemInfoFrame
back
wait 0.5
back
wait 1

# The league closes while he is elsewhere: the page before it stands in for its own.
press DataFrame/first_menu4
back
wait 1
server G2C_HERO_INFO {"changed": [{"name": "closedFunctions", "value": "[\"league\"]"}]}
wait 1
open DataFrame
wait 0.5
shown DataFrame/window_menu3_1scroll
