# The first skill that a hero has pets for can grow like the others.
hero level 30
pet 106 20
pet 107 20
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 1
press "CombinedSkillFrame/Hedge Song/upgrade_btn"
sent C2G_ASSIST_SKILL_INFO {"skillId": 9013}
wait 0.3
text CombinedSkillUpgradeFrame/figures "0/100"
