# A pet's wish and a pet's question; recruiting costs, and ends for today.
passed 1012
hero level 30
game
wait 0.5
press MainMenuPushFrame2/push_bg
wait 0.5
press BreakOutEventSelectorFrame/answer1
sent C2G_PET_BREAK_OUT_ANSWER {"answer": 0}
wait 0.6
text MainTopFrame/gold "1220"
# the next question stands beside the wish
text MainMenuPushFrame2/push_bg "Pet asks"
press MainMenuPushFrame2/push_bg
wait 0.5
press BreakOutEventSelectorFrame/answer1
wait 3
image MainMenuPushFrame3/push_bg huDongShiJianWanCheng
text MainMenuPushFrame3/push_bg "Pet's wish"
press MainMenuPushFrame3/push_bg
wait 0.5
text EventPlayerFrame/cost/item_count "8/3"
# an impatient second tap does not pay for the next wish
slow 0.4
press EventPlayerFrame/sure_btn
sent C2G_PET_PUSH_EVENT_FINISH {}
press EventPlayerFrame/sure_btn
sent nothing
slow 0
wait 0.8
text FightAwardFrame/content "Coins x8000  Stamina potion x2  "
wait 0.5
hidden EventPlayerFrame
text MainTopFrame/store_cash "258000"
# a notice that passes shows wild pets, too
notice "Somebody has found a rare pet"
open SelectPetToChallengeFrame
text SelectPetToChallengeFrame/turn_cost RECRUIT_FREE 2
# the second of two quick taps costs nothing
twice SelectPetToChallengeFrame/turn_btn
wait 1
text SelectPetToChallengeFrame/turn_cost RECRUIT_FREE 1
press SelectPetToChallengeFrame/turn_btn
wait 1
# whoever taps on for another free one is asked before he pays
press SelectPetToChallengeFrame/turn_btn
question RECRUIT_ASK 10
text MainTopFrame/gold "1220"
press ConfirmFrame/ok
wait 0.7
text MainTopFrame/gold "1210"
# the pet has to be beaten, three times a day at most, and whoever joins is shown
press SelectPetToChallengeFrame/challenge_btn
wait 1
hidden SelectPetToChallengeFrame
fought
wait 2
press ActivityLottoPetFrame/btnForClose
press SelectPetToChallengeFrame/challenge_btn
wait 1
fought
wait 2
press ActivityLottoPetFrame/btnForClose
press SelectPetToChallengeFrame/challenge_btn
wait 1
fought
wait 2
text SelectPetToChallengeFrame/left RECRUIT_LEFT 0
grey SelectPetToChallengeFrame/challenge_btn
press SelectPetToChallengeFrame/challenge_btn_refusal
tip RESULT_NO_CHALLENGE
text SelectPetToChallengeFrame/text RECRUIT_TOMORROW
# another server may not say which pet it is
press SelectPetToChallengeFrame/return
wait 0.5
server G2C_PET_BREAK_OUT_EVENT {"eventId": 1}
wait 1.2
press MainMenuPushFrame2/push_bg
wait 0.5
text BreakOutEventSelectorFrame/title MENU_PETS
