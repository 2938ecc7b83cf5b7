# The first week: what the hero has done gives prizes, several aims give one together, and shards become a stone.
passed 1013
item 10133 18
game
press MainMenuPushFrame2/sevenDay_btn
wait 0.5
text NewPlayerAimFrame/prize_progress SEVEN_DAY_AIM_CONTENT18 0 2
hidden NewPlayerAimFrame/stone_btn/btnTips
press NewPlayerAimFrame/menu2
text NewPlayerAimFrame/prize_progress SEVEN_DAY_AIM_CONTENT18 3 2
press "NewPlayerAimFrame/Reach level 20/get_btn"
sent C2G_SEVEN_DAY_GET_PRIZE {"getIndex": 0, "prizeIndex": 23}
wait 0.3
text NewPlayerAimFrame/text "Shards: 21/20"
shown NewPlayerAimFrame/stone_btn/btnTips
press NewPlayerAimFrame/prize_get
sent C2G_SEVEN_DAY_GET_PRIZE {"getIndex": 2, "prizeIndex": 2}
wait 0.3
text NewPlayerAimFrame/prize_progress SEVEN_DAY_AIM_CONTENT18 3 4
grey NewPlayerAimFrame/prize_get
press NewPlayerAimFrame/stone_btn
wait 0.5
press DealItemFrame/sure_btn
wait 0.5
text NewPlayerAimFrame/text "Use"
press NewPlayerAimFrame/menu1
press NewPlayerAimFrame/stone_btn
question SEVEN_DAY_STONE_BTN_TIPS1
press ConfirmFrame/ok
wait 0.3

# Its days have aims of their own, and all of a day give one more prize.
press "NewPlayerAimFrame/Claim the rewards of all seven days/fast_btn"
wait 1
hidden NewPlayerAimFrame
swipe 300 600 300 300
wait 1
press "SevenDayAimFrame/Fight 6 times in the arena/fast_btn"
wait 1
hidden SevenDayAimFrame
open SevenDayAimFrame
wait 0.5
press SevenDayAimFrame/titleWnd7
wait 0.3
grey SevenDayAimFrame/row1/fast_btn
press SevenDayAimFrame/titleWnd1
wait 0.3
press SevenDayAimFrame/menu2
# all of a day count, also what opens later
text SevenDayAimFrame/prize_count "Craft:1/2"
press "SevenDayAimFrame/Reach level 10/get_btn"
wait 0.3
grey SevenDayAimFrame/prize_get
server G2C_SEVEN_DAY_PRIZE_INFO {"dayIndex": 1, "aims": [{"index": 121, "reached": 10, "needed": 10, "finished": 1, "claimed": 1}, {"index": 122, "reached": 3, "needed": 3, "finished": 1, "claimed": 1}]}
# what all of a day give shows on its day and its tab, also while he looks at the other one
press SevenDayAimFrame/menu1
shown SevenDayAimFrame/menu2/btnTips
shown SevenDayAimFrame/titleWnd1/btnTips
press SevenDayAimFrame/menu2
press SevenDayAimFrame/prize_get
sent C2G_SEVEN_DAY_GET_PRIZE {"getIndex": 2, "prizeIndex": 2, "dayIndex": 1}
press SevenDayAimFrame/return
wait 0.5
open EquipMakeFrame

# Nothing comes after the last day.
time 330000
wait 1
open SevenDayAimFrame
wait 0.5
text SevenDayAimFrame/time "The last day ends in 04:19:47. Claim your rewards before then!"
