# Pets that know each other fight as one: a skill used and cancelled, those that cannot be used, and why.
hero level 30
passed 1012
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/combined_btn
question COMBINED_TIPS20
press ConfirmFrame/ok
wait 0.5
# his pets use their ultimates by themselves, but these wait for him
text CombinedSkillFrame/by_tap COMBINED_BY_TAP
# what can be used stands first, what is in use before it
text CombinedSkillFrame/row1/name "Bramble Wall"
text CombinedSkillFrame/row2/name "Moonrise"
# the followers may stand in the lineup: such a skill can be used, but comes later
text CombinedSkillFrame/row3/name "Night Watch"
text "CombinedSkillFrame/Night Watch/use_btn" USE
text CombinedSkillFrame/Moonrise/use_btn USE
press CombinedSkillFrame/Moonrise/use_btn
sent C2G_ROLE_USE_COMBINED_SKILL {"skillId": 9006, "queueType": 1}
wait 0.1
text CombinedSkillFrame/row1/name "Moonrise"
text CombinedSkillFrame/Moonrise/use_btn CANCEL
text CombinedSkillFrame/row2/name "Bramble Wall"
press "CombinedSkillFrame/Bramble Wall/use_btn"
tip COMBINED_TIPS19
sent nothing
wait 1
press "CombinedSkillFrame/Bramble Wall/use_btn"
wait 0.1
# the leader of a skill in use cannot fight in the lineup
press CombinedSkillFrame/return
wait 0.5
press "EmbattleFrame/Honey Badger"
tip COMBINED_TIPS16
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 1
text CombinedSkillFrame/row1/name "Bramble Wall"
press "CombinedSkillFrame/Bramble Wall/use_btn"
wait 0.1
text CombinedSkillFrame/row2/name "Bramble Wall"
text "CombinedSkillFrame/Bramble Wall/use_btn" USE
press CombinedSkillFrame/return
wait 0.5
press "EmbattleFrame/Honey Badger"
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 0.5
# the list stays where it was
drag "CombinedSkillFrame/Night Watch/icon" CombinedSkillFrame/Moonrise/icon
wait 2
press CombinedSkillFrame/return
wait 0.5
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 0.5
press "CombinedSkillFrame/Dusk Chorus/pet1"
tip COMBINED_TIPS15
press "CombinedSkillFrame/Lantern Dance/icon"
wait 0.3
text AwakeSkillHintFrame/name "Lantern Dance"
# the player casts it, so nobody says that it works by itself
text AwakeSkillHintFrame/kind ""
tap 600 900
hidden AwakeSkillHintFrame
# too weak, not there at all, not learned yet
drag "CombinedSkillFrame/Lantern Dance/icon" "CombinedSkillFrame/Bramble Wall/icon"
wait 2
press "CombinedSkillFrame/Wish of Scales/pet2"
tip COMBINED_STAR "Zephyr Colt" 3
shown "CombinedSkillFrame/Wild Hunt/lock"
hidden "CombinedSkillFrame/Wild Hunt/strip"
server G2C_PETS {"pets": []}
server G2C_COMBINED_SKILLS {"queueType": 1, "used": []}
press "CombinedSkillFrame/Wish of Scales/pet1"
tip COMBINED_TIPS12 "Opal Serpent"
hidden DisplayPetInfoFrame
# before a fight a finger that rests on them tells what they do
passed 1030
combined 9001 9002
game
press MainMenuFrame/campaign_btn
wait 1
press CopyCardFrame/pageWindow4_6_button
wait 1
keep CampaignInfoFrame/skill1
wait 0.6
shown CommonTipsFrame
lift
hidden CommonTipsFrame
# on another server he can use them, but not raise them
game
abroad ladder
open EmbattleFrame
press EmbattleFrame/combined_btn
press ConfirmFrame/ok
wait 0.5
ready CombinedSkillFrame/row1/use_btn
grey CombinedSkillFrame/row1/upgrade_btn
press CombinedSkillFrame/row1/upgrade_btn
tip GLOBAL_LADDER_TIPS29
