# Combined skills and the hero's wings in a battle: what rests, who is chosen, and why something cannot be used.
hero level 40
combined 9006 9003
game
fight 1049
wait 2
# a long press tells about a skill; its release casts nothing
text FightBackerFrame/row1/note "1"
hold FightBackerFrame/row1/skill
wait 2
text FightBackerFrame/row1/note "1"
twice FightBackerFrame/row1/skill
sent C2G_FIGHT_ASSIST_SKILL {"side": 1, "skillId": 9006}
wait 1
text FightBackerFrame/row1/note "0"
grey FightBackerFrame/row1/skill
press FightBackerFrame/row2/cover
tip GONGGONGCD
wait 1
hidden FightBackerFrame/row2/cover
# a rest of its own counts down, and grows when another comes
rest 12000
text FightBackerFrame/row2/seconds "4"
rest 5000
text FightBackerFrame/row2/seconds "9"
press FightFunnalFrame/row1/cover
tip GONGGONGCD
wait 10
hidden FightBackerFrame/row2/dark
text FightBackerFrame/row2/seconds ""
