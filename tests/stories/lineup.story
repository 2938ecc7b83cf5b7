# The campaign's lineup: pets rest, change places with their equals, and stand by.
hero level 70
game
press MainMenuFrame/embattle_btn
wait 0.5
text EmbattleFrame/power "17342"
text EmbattleFrame/text FIGHT_CAMPAIGN_BUZHEN_TISHI
# two that hit the same enemies change places, others do not
drag EmbattleFrame/pet1 EmbattleFrame/pet2
drag EmbattleFrame/pet3 EmbattleFrame/pet1
tip LINEUP_OTHER_REACH
drag EmbattleFrame/pet1 EmbattleFrame/place6
# the last place stays free until somebody is picked for it
press EmbattleFrame/pet5
hidden EmbattleFrame/pet5
press EmbattleFrame/sure_btn
sent C2G_CAMPAIGN_ARRAY {"queueType": 1, "pets": [136, 101, 122, 138, 0, 0]}
wait 0.5
hidden EmbattleFrame
# what is not confirmed is forgotten
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/pet1
press EmbattleFrame/return
sent nothing
wait 0.5
press MainMenuFrame/embattle_btn
wait 0.5
shown EmbattleFrame/pet4
# the reserves: the lineup's pets are taken, the others stand by
press EmbattleFrame/reserve_btn
question ALTEMATE_TIPS8
press ConfirmFrame/ok
wait 0.5
press "AltemateFrame/Marble Lion"
tip ALTEMATE_TIPS6
press "AltemateFrame/Lantern Moth"
# what the server has stored replaces what he has picked meanwhile
shown AltemateFrame/pet1
server G2C_CAMPAIGN_ALTEMATE {"queueType": 1, "pets": [0, 0]}
hidden AltemateFrame/pet1
press "AltemateFrame/Oak Stag"
press "AltemateFrame/Ivory Tusk"
press "AltemateFrame/Lantern Moth"
press AltemateFrame/sure_btn
sent C2G_CAMPAIGN_SET_ALTEMATE {"pets": [115, 134]}
wait 0.5
press "EmbattleFrame/Oak Stag"
tip ALTEMATE_TIPS7
press EmbattleFrame/formation_btn
wait 0.5
shown FormationFrame
press FormationFrame/return
wait 0.5
# a pet that leads a combined skill in use stands nowhere
server G2C_COMBINED_SKILLS {"queueType": 1, "used": [9002]}
hidden EmbattleFrame/pet3
shown EmbattleFrame/pet4
press "EmbattleFrame/Velvet Bat"
tip COMBINED_TIPS16
# in a team nobody changes skills and reserves alone
ready EmbattleFrame/combined_btn
server G2C_TEAM {"members": [{"id": 1, "name": "Alder"}]}
grey EmbattleFrame/combined_btn
grey EmbattleFrame/reserve_btn
press EmbattleFrame/combined_btn
tip COMBINED_TIPS18
press EmbattleFrame/reserve_btn
tip ALTEMATE_TIPS10
