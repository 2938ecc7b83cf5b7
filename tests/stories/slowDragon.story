# The server answers late, and the player taps again: he pays for one skill slot, not for the next one as well.
hero level 60
item 40773 60
game
open HolyDragonFrame
wait 1
slow 0.6
press HolyDragonFrame/slot2
wait 0.9
press HolySkillAddSlotFrame/sure_btn
wait 0.7
grey HolySkillAddSlotFrame/sure_btn
wait 2
hidden HolySkillAddSlotFrame
press HolyDragonFrame/slot4
tip CLICK_LOCK_INFO
