# A wild pet that often beats whoever only watches is called an even match.
hero level 36
game
wait 1
server G2C_PET_ENTER_HOOP {"petToShow": 117, "quality": 3, "turnCost": 10, "freeHoopCount": 1, "freeBattleCount": 3}
open SelectPetToChallengeFrame
wait 0.5
text SelectPetToChallengeFrame/own RECRUIT_OWN_POWER 15830
text SelectPetToChallengeFrame/text RECRUIT_EVEN
