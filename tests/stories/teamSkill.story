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
# Once they are cheap for him, red dots lead there, and to each skill that is behind.
hidden MainMenuTopHeadFrame/btnTips
hero store_cash 5000
game
wait 1
shown MainMenuTopHeadFrame/btnTips
tap 30 30
wait 0.3
press ChangeCharacterFrame/teamSkill
wait 0.5
shown TeamSkillFrame/shenji1/btnTips
press TeamSkillFrame/shenji1
wait 0.3
press TeamSkillFrame/shenji1
wait 0.3
press TeamSkillFrame/shenji1
wait 0.3
text TeamSkillFrame/rank1 "Lv.5"
hidden TeamSkillFrame/shenji1/btnTips
shown TeamSkillFrame/shenji6/btnTips
