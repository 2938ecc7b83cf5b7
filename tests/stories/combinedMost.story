# A lineup brings three combined skills, and not as many as the hero has pets for.
hero level 60
passed 1030
pet 118 40
pet 119 40
pet 106 40
pet 111 40
pet 107 40
pet 139 40
pet 103 40
pet 18011 40
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 1
press "CombinedSkillFrame/Bramble Wall/use_btn"
wait 1.1
press "CombinedSkillFrame/Moonrise/use_btn"
wait 1.1
press "CombinedSkillFrame/River Song/use_btn"
wait 1.1
drag CombinedSkillFrame/Moonrise/icon "CombinedSkillFrame/Bramble Wall/icon"
wait 2
grey "CombinedSkillFrame/Hill Storm/use_btn"
press "CombinedSkillFrame/Hill Storm/use_btn"
tip RESULT_SKILL_MANY
