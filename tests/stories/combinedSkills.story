# Pets that know each other fight as one: a skill used and cancelled, those that cannot be used, and why.
hero level 30
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/combined_btn
question COMBINED_TIPS20
press ConfirmFrame/ok
wait 0.5
# what can be used stands first, what is in use before it
text CombinedSkillFrame/row1/name "Bramble Wall"
text CombinedSkillFrame/row2/name "Moonrise"
text CombinedSkillFrame/row2/use_btn USE
press CombinedSkillFrame/row2/use_btn
sent C2G_ROLE_USE_COMBINED_SKILL {"skillId": 9006, "queueType": 1}
wait 0.1
text CombinedSkillFrame/row1/name "Moonrise"
text CombinedSkillFrame/row1/use_btn CANCEL
text CombinedSkillFrame/row2/name "Bramble Wall"
press CombinedSkillFrame/row2/use_btn
tip COMBINED_TIPS19
sent nothing
wait 1
press CombinedSkillFrame/row2/use_btn
wait 0.1
# the leader of a skill in use cannot fight in the lineup
press CombinedSkillFrame/return
wait 0.5
press EmbattleFrame/row6
tip COMBINED_TIPS16
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 1
text CombinedSkillFrame/row1/name "Bramble Wall"
press CombinedSkillFrame/row1/use_btn
wait 0.1
text CombinedSkillFrame/row2/name "Bramble Wall"
text CombinedSkillFrame/row2/use_btn USE
press CombinedSkillFrame/return
wait 0.5
press EmbattleFrame/row6
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 0.5
# the followers may stand there: such a skill can be used, but comes later
text CombinedSkillFrame/row4/name "Night Watch"
text CombinedSkillFrame/row4/use_btn USE
# the list stays where it was
drag CombinedSkillFrame/scroll CombinedSkillFrame/header
wait 2
press CombinedSkillFrame/return
wait 0.5
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 0.5
press CombinedSkillFrame/row6/pet1
tip COMBINED_TIPS15
press CombinedSkillFrame/row7/icon
wait 0.3
text AwakeSkillHintFrame/name "Lantern Dance"
tap 600 900
hidden AwakeSkillHintFrame
# too weak, not there at all, not learned yet
drag CombinedSkillFrame/scroll CombinedSkillFrame/header
wait 2
press CombinedSkillFrame/row8/pet2
tip COMBINED_STAR "Zephyr Colt" 3
text CombinedSkillFrame/row9/name "Wild Hunt"
shown CombinedSkillFrame/row9/lock
hidden CombinedSkillFrame/row9/strip
server G2C_PETS {"pets": []}
server G2C_COMBINED_SKILLS {"queueType": 1, "used": []}
press CombinedSkillFrame/row10/pet1
tip COMBINED_TIPS12 "Storm Ram"
