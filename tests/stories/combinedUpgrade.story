# A combined skill grows: attempts take material and make tired, and diamonds end the wait.
hero level 30
hero gold 100
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 0.5
press "CombinedSkillFrame/Bramble Wall/upgrade_btn"
sent C2G_ASSIST_SKILL_INFO {"skillId": 9003}
wait 0.3
text CombinedSkillUpgradeFrame/level "Lv0"
text CombinedSkillUpgradeFrame/figures "0/100"
text CombinedSkillUpgradeFrame/cost1/item_count "8/2"
press CombinedSkillUpgradeFrame/upgrade_btn
sent C2G_ASSIST_SKILL_LEVEL_UP {"skillId": 9003}
press CombinedSkillUpgradeFrame/upgrade_btn
sent nothing
wait 0.6
text CombinedSkillUpgradeFrame/cost1/item_count "6/2"
text CombinedSkillUpgradeFrame/upgrade_btn COMBINED_TIPS32
ready CombinedSkillUpgradeFrame/upgrade_btn
# what belongs to another skill does not show
server G2C_ASSIST_SKILL_INFO {"skillId": 9001, "level": 4}
text CombinedSkillUpgradeFrame/level "Lv0"
# the realm has the last word on what he owns
hero gold 10
press CombinedSkillUpgradeFrame/upgrade_btn
press ConfirmFrame/ok
wait 0.6
tip RESULT_NO_DIAMONDS
text CombinedSkillUpgradeFrame/upgrade_btn COMBINED_TIPS32
hero gold 100
press CombinedSkillUpgradeFrame/upgrade_btn
question COMBINED_TIPS25 14
press ConfirmFrame/gouXuan
press ConfirmFrame/ok
sent C2G_ASSIST_SKILL_REDU_CD {"skillId": 9003}
wait 0.6
text CombinedSkillUpgradeFrame/upgrade_btn COMBINED_TIPS24
# a progress that is full makes the skill stronger
press CombinedSkillUpgradeFrame/upgrade_btn
wait 601
press CombinedSkillUpgradeFrame/upgrade_btn
# he reads what keeps him from going on before he pays for that, though he wants no question today
wait 1
press CombinedSkillUpgradeFrame/upgrade_btn
question "Continue now for 14 diamonds?#brNot enough Iron."
press ConfirmFrame/cancel
wait 600
text CombinedSkillUpgradeFrame/level "Lv1"
text CombinedSkillUpgradeFrame/figures "0/150"
text CombinedSkillUpgradeFrame/des "The front row heals a little and takes 30% less harm.#brExtra uses in a battle: +1, effect +8%#br #br  #br #brNext level#brExtra uses in a battle: +2, effect +16%"
# the first short item is named, and nothing more can be had from the last level
grey CombinedSkillUpgradeFrame/upgrade_btn
press CombinedSkillUpgradeFrame/upgrade_btn
sent nothing
tip COMBINED_TIPS31 "Iron"
server G2C_ASSIST_SKILL_INFO {"skillId": 9003, "level": 5}
shown CombinedSkillUpgradeFrame/most
hidden CombinedSkillUpgradeFrame/upgrade_btn
hidden CombinedSkillUpgradeFrame/cost1
shown CombinedSkillUpgradeFrame/hint
# too few diamonds lead to where they are bought
server G2C_ASSIST_SKILL_INFO {"skillId": 9003, "endTime": 1700010000}
wait 0.6
press CombinedSkillUpgradeFrame/upgrade_btn
press ConfirmFrame/ok
sent nothing
tip DO_NOT_HAVE_ENOUGH_GOLD
shown PayFrame
