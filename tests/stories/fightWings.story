# The wings need energy and rest after their use; some of what they do needs a target.
hero level 40
game
fight 1049
wait 2
text FightFunnalFrame/sum_mp "50"
press FightFunnalFrame/skill_block_4
tip FIGHT_SKILL_NO_RP
press FightFunnalFrame/skill_2
shown FightFunnalTargetFrame
shown FightFunnalFrame/skill_ready_2
# a friend is asked for: the enemies are not there to choose
shown FightFunnalTargetFrame/target_1_1
hidden FightFunnalTargetFrame/targetHp_2_1
# another skill takes the choice over, a touch beside it ends it
press FightFunnalFrame/skill_3
hidden FightFunnalTargetFrame/targetHp_1_1
shown FightFunnalTargetFrame/targetHp_2_1
tap 320 300
hidden FightFunnalTargetFrame
hidden FightFunnalFrame/skill_ready_3
press FightFunnalFrame/skill_2
press FightFunnalTargetFrame/target_1_1
sent C2G_FIGHT_SPIRIT_SKILL {"fightSide": 1, "skillId": 8002, "targetList": [1]}
hidden FightFunnalTargetFrame
press FightFunnalFrame/skill_block_1
tip GONGGONGCD
wait 2
text FightFunnalFrame/sum_mp "20"
press FightFunnalFrame/skill_block_2
tip JINENGCD
# what one beat of the wings does to all enemies is counted up
fight 1049
wait 2
press FightFunnalFrame/skill_1
wait 1.7
shown FightDoubleHitFrame/number
# on a slow line none of them can be used until the last one is seen
slow 1
fight 1049
wait 8
press FightFunnalFrame/skill_1
wait 2.2
text FightFunnalFrame/sum_mp "50"
press FightFunnalFrame/skill_block_2
tip GONGGONGCD
wait 2
text FightFunnalFrame/sum_mp "15"
press FightFunnalFrame/skill_block_2
tip FIGHT_SKILL_NO_RP
