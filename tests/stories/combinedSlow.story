# On a slow line nobody uses a combined skill before the list knows whether others are in use. From the next login on it
# knows that from the start.
hero level 30
passed 1012
game
slow 1
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 0.5
grey CombinedSkillFrame/Moonrise/use_btn
wait 2
press CombinedSkillFrame/Moonrise/use_btn
wait 3
slow 0
game
slow 1
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 0.5
text CombinedSkillFrame/Moonrise/use_btn CANCEL
press CombinedSkillFrame/Moonrise/use_btn
sent C2G_ROLE_USE_COMBINED_SKILL {"skillId": 9006}
