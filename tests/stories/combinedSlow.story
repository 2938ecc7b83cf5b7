# On a slow line nobody takes a combined skill out of use because the list does not know yet that it is used.
hero level 30
passed 1012
combined 9006 9003
game
slow 1
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 0.5
grey CombinedSkillFrame/Moonrise/use_btn
wait 2
text CombinedSkillFrame/Moonrise/use_btn CANCEL
