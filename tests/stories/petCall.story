# Rare pets are called for a week: their cards, and the way to where they are found.
game
time 1555200
wait 1.5
open AllActivityFrame
wait 0.5
swipe 600 130 100 130
wait 1
# what is over stands behind all that runs, and still leads to the shop
press AllActivityFrame/menu7
wait 0.3
shown AllActivityFrame/goToBtn
press AllActivityFrame/menu6
wait 0.3
press "AllActivityFrame/Coral Siren"
wait 0.4
text DisplayPetInfoFrame/power PET_NO_POWER
press DisplayPetInfoFrame/close_btn
wait 0.3
# one that the hero has already bears his stones
press "AllActivityFrame/Marble Lion"
wait 0.4
press DisplayPetInfoFrame/stones
wait 0.4
text GemListFrame/slots/itemLevel1 "Lv 9"
press GemListFrame/close_btn
wait 0.3
press DisplayPetInfoFrame/close_btn
wait 0.3
server G2C_PETS {"pets": [{"entry": 138, "magicStoneActiveList": [1, 0, 0, 0]}]}
press "AllActivityFrame/Marble Lion"
wait 0.4
press DisplayPetInfoFrame/stones
wait 0.4
shown GemListFrame/none
press GemListFrame/close_btn
wait 0.3
press DisplayPetInfoFrame/close_btn
wait 0.3
press AllActivityFrame/goToInvitePet
sent C2G_ENTER_PET_RECRUIT_HOOP {}
wait 0.5
hidden AllActivityFrame
shown SelectPetToChallengeFrame/turn_btn

# Whoever looks at them when their week ends finds the way to them shut.
game
open AllActivityFrame
wait 0.5
swipe 600 130 100 130
wait 1
press AllActivityFrame/menu6
wait 0.3
ready AllActivityFrame/goToInvitePet
time 604800
wait 2
grey AllActivityFrame/goToInvitePet
