# Team skills cost coins and end at the hero's level.
hero level 5
hero store_cash 100
game
tap 30 30
wait 0.3
press ChangeCharacterFrame/teamSkill
wait 0.5
press TeamSkillFrame/shenji1
wait 0.2
text TeamSkillFrame/rank1 "Lv.1"
press TeamSkillFrame/shenji1
wait 0.2
press TeamSkillFrame/shenji1
tip TEAMSKILL_HIMI3
press TeamSkillFrame/jinBI_short
wait 0.5
shown FunTipsFrame
hidden TeamSkillFrame
back
wait 0.5
shown TeamSkillFrame
hidden TeamSkillFrame/jinBI_short
