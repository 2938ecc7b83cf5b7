# Combined skills and the hero's wings in a battle: what rests, who is chosen, and why something cannot be used.
hero level 40
combined 9006 9003
game
fight 1049
wait 2
# a long press tells about a skill; its release casts nothing
text FightBackerFrame/uses1 "1"
hold FightBackerFrame/skill_1
wait 2
text FightBackerFrame/uses1 "1"
twice FightBackerFrame/skill_1
sent C2G_FIGHT_ASSIST_SKILL {"side": 1, "skillId": 9006}
wait 0.7
press FightBackerFrame/skill_block_2
tip GONGGONGCD
wait 1
text FightBackerFrame/uses1 "0"
grey FightBackerFrame/skill_1
# all of them rest after each use, so that the enemies act meanwhile
text FightBackerFrame/skill_block_cd2 "7"
press FightBackerFrame/skill_block_2
sent nothing
wait 7
hidden FightBackerFrame/skill_block_2
# a rest of its own counts down, and grows when another comes
rest 19000
text FightBackerFrame/skill_block_cd2 "4"
rest 5000
text FightBackerFrame/skill_block_cd2 "9"
press FightFunnalFrame/skill_block_1
tip GONGGONGCD
wait 10
hidden FightBackerFrame/skill_black_2
text FightBackerFrame/skill_block_cd2 ""
# on a slow line the next tap uses nothing up before the first one is answered
slow 1
press FightBackerFrame/skill_2
wait 1.1
press FightBackerFrame/skill_2
sent nothing
# what has been used up still tells what it was
keep FightBackerFrame/skill_1
wait 1
shown CommonTipsFrame
lift
