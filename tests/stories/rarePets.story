# Rare pets are called for a week: the way to them stands among the ways to new pets.
game
time 1555200
wait 1.5
open SpaceTimeFrame
wait 0.5
press SpaceTimeFrame/rare
wait 0.5
press "CallPetInTimeFrame/Coral Siren"
wait 0.4
press DisplayPetInfoFrame/close_btn
wait 0.3
press CallPetInTimeFrame/go
sent C2G_ENTER_PET_RECRUIT_HOOP {}
wait 0.5
hidden CallPetInTimeFrame
shown SelectPetToChallengeFrame/turn_btn
# whoever looks at them when their week ends sees so
press SelectPetToChallengeFrame/return
wait 0.5
open CallPetInTimeFrame
time 604800
wait 2
grey CallPetInTimeFrame/go
press CallPetInTimeFrame/go
tip ACTIVITY_IS_OUT
