# The first card that glows is explained wherever that is, also when a quest has sent the newcomer to a wild pet.
newcomer
passed 1003
game
guide 6
press MainMenuFrame/pet_btn
wait 0.5
press SubordinateInfoFrame/recruit_btn
wait 0.5
press SpaceTimeFrame/recruit
wait 0.5
# the wild pet's power means the same as his own, so he knows what comes
text SelectPetToChallengeFrame/text RECRUIT_TOO_STRONG
press SelectPetToChallengeFrame/turn_btn
wait 1.5
press SelectPetToChallengeFrame/challenge_btn
wait 20
text GuideTipsFrame/content "This pet is full of rage. Tap it, and see what it can do!"
tap 473 765
wait 1
hidden GuideMaskFrame
wait 0.5
text FightSkillBoardFrame/skillBoard1/skillBoard1name "Swamp Breath"
