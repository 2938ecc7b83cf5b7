# The legion's dungeon: a camp is fought, and whoever is tired stays away from its lord.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/pangaea
wait 0.5
text LegionPangaeaFrame/left "Camp fights left: 5"
press LegionPangaeaFrame/boss_lock
tip PANGAEA_TXT27 20
press LegionPangaeaFrame/camp1
wait 0.5
press LegionPangaeaCampFrame/fight
wait 0.5
press EmbattleFrame/sure_btn
wait 3
fought
wait 1
press LegionPangaeaCampFrame/close_btn
text LegionPangaeaFrame/left "Camp fights left: 4"
press LegionPangaeaFrame/camp1
press LegionPangaeaCampFrame/record
wait 1
shown LegionPangaeaRankFrame/Rowan
shown LegionPangaeaRankFrame/Rowan/star3

# Whoever goes on to another camp reads of nobody's fights in the last one.
slow 1
press LegionPangaeaRankFrame/return
wait 0.4
press LegionPangaeaCampFrame/record
wait 0.3
press LegionPangaeaRankFrame/return
wait 0.4
press LegionPangaeaCampFrame/close_btn
wait 0.3
press LegionPangaeaFrame/camp2
wait 0.3
press LegionPangaeaCampFrame/record
wait 1
hidden LegionPangaeaRankFrame/Rowan
wait 2
hidden LegionPangaeaRankFrame/Rowan
# another server does not repeat which camp it was asked for
server G2C_FACTION_PVE_FIGHT_RECORD {"list": [{"id": 7, "name": "Wendel", "level": 30, "stars": 2}]}
wait 1.5
shown LegionPangaeaRankFrame/Wendel
