# Pets that know each other fight as one: a skill used and cancelled, blocked ones, a skill that grows.
hero level 30
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/combined_btn
question COMBINED_TIPS20
press ConfirmFrame/ok
wait 0.5
text CombinedSkillFrame/row1/name "Bramble Wall"
text CombinedSkillFrame/row1/use_btn USE
press CombinedSkillFrame/row1/use_btn
sent C2G_ROLE_USE_COMBINED_SKILL {"skillId": 9003, "queueType": 1}
wait 0.1
text CombinedSkillFrame/row1/use_btn CANCEL
press CombinedSkillFrame/row1/use_btn
tip COMBINED_TIPS19
wait 1.5
press CombinedSkillFrame/row1/use_btn
wait 0.2
text CombinedSkillFrame/row1/use_btn USE
# its leader stands in the lineup
press CombinedSkillFrame/return
wait 0.5
press EmbattleFrame/row6
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 0.5
press CombinedSkillFrame/row3/pet1
tip COMBINED_TIPS15
# an attempt takes material and makes tired; diamonds end the wait
press CombinedSkillFrame/row1/upgrade_btn
wait 0.3
text CombinedSkillUpgradeFrame/level "Lv0"
press CombinedSkillUpgradeFrame/upgrade_btn
sent C2G_ASSIST_SKILL_LEVEL_UP {"skillId": 9006}
wait 0.6
text CombinedSkillUpgradeFrame/upgrade_btn COMBINED_TIPS32
press CombinedSkillUpgradeFrame/upgrade_btn
question COMBINED_TIPS25 15
press ConfirmFrame/ok
sent C2G_ASSIST_SKILL_REDU_CD {"skillId": 9006}
wait 0.6
text CombinedSkillUpgradeFrame/upgrade_btn COMBINED_TIPS24
# the first short item is named
server G2C_ITEMS {"all": true}
press CombinedSkillUpgradeFrame/upgrade_btn
sent nothing
tip COMBINED_TIPS31 "Iron"
