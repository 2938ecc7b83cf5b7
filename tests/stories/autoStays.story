# Whoever lets the ultimates go off by themselves in the campaign commands them himself where he has no such button.
game
fight 1001
wait 2
press FightTimeFrame/auto_btn
wait 32
back
wait 2
open SelectPetToChallengeFrame
wait 1
press SelectPetToChallengeFrame/challenge_btn
wait 3
hidden FightTimeFrame/auto_btn
tap 320 200
wait 25
shown FightFrame/ready1
