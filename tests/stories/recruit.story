# New pets: every one that there is, and how it can be won. Souls call some, some join after a stage, all can be beaten.
passed 1003
game
press MainMenuFrame/pet_btn
wait 0.5
press SubordinateInfoFrame/recruit_btn
wait 0.5
text SpaceTimeFrame/album SPACE_TIME_ALBUM 20 43
# no stage brings them: they come weeks later
press SpaceTimeFrame/rare
tip PET_WAY_RARE_NONE
press SpaceTimeFrame/teamSkill
tip GUIDE_TIPS_XIAYIGONGNENG "The circle of sacrifice" "10-10"
press "SpaceTimeFrame/Thorn Wolf"
wait 0.5
text DisplayPetInfoFrame/power PET_NO_POWER
press "DisplayPetInfoFrame/Soul of a wolf/go"
sent C2G_PET_CALL {"entry": 120}
wait 2
text ActivityLottoPetFrame/petName "Thorn Wolf"
press ActivityLottoPetFrame/btnForClose
hidden DisplayPetInfoFrame
text SpaceTimeFrame/album SPACE_TIME_ALBUM 21 43
# the way to a stage leads away, and back
drag SpaceTimeFrame/scroll SpaceTimeFrame/recruit
press "SpaceTimeFrame/Gale Hawk"
wait 0.5
press DisplayPetInfoFrame/row1/go
wait 1
shown CopyCardFrame
hidden SpaceTimeFrame
press CopyCardFrame/return
wait 0.5
press DisplayPetInfoFrame/close_btn
wait 0.5
# an own pet's head opens its card
drag SpaceTimeFrame/scroll SpaceTimeFrame/return
drag SpaceTimeFrame/scroll SpaceTimeFrame/return
press "SpaceTimeFrame/Oak Stag"
wait 0.5
text AbilityInfoFrame/title "Oak Stag"
