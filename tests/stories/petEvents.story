# A pet's wish and a pet's question; recruiting costs, and ends for today.
passed 1012
game
wait 0.5
image MainMenuPushFrame3/push_bg huDongShiJianWanCheng
press MainMenuPushFrame3/push_bg
wait 0.5
text EventPlayerFrame/cost/count "8/3"
press EventPlayerFrame/sure_btn
sent C2G_PET_PUSH_EVENT_FINISH {}
wait 0.6
hidden EventPlayerFrame
text MainTopFrame/store_cash "258000"
press MainMenuPushFrame2/push_bg
wait 0.5
press BreakOutEventSelectorFrame/answer1
sent C2G_PET_BREAK_OUT_ANSWER {"answer": 0}
wait 0.6
text MainTopFrame/gold "1220"
open SelectPetToChallengeFrame
text SelectPetToChallengeFrame/turn_cost RECRUIT_FREE 2
press SelectPetToChallengeFrame/turn_btn
press SelectPetToChallengeFrame/turn_btn
press SelectPetToChallengeFrame/turn_btn
wait 0.3
text MainTopFrame/gold "1210"
press SelectPetToChallengeFrame/challenge_btn
press SelectPetToChallengeFrame/challenge_btn
press SelectPetToChallengeFrame/challenge_btn
wait 0.3
press SelectPetToChallengeFrame/challenge_btn
wait 0.3
tip RESULT_NO_CHALLENGE
