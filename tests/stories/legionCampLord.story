# With the hero's stars the lord of the dungeon comes out. He falls when the hero commands his pets well, and has to
# rest after each fight.
game
open LegionFrame
press LegionFrame/pangaea
wait 0.5
press LegionPangaeaFrame/camp5
wait 0.3
press LegionPangaeaCampFrame/fight
wait 0.5
press EmbattleFrame/sure_btn
wait 3
fought
wait 1
press LegionPangaeaCampFrame/close_btn
wait 0.3
press LegionPangaeaFrame/boss
wait 0.5
press LegionPangaeaCampBossFrame/fight
wait 0.5
press EmbattleFrame/sure_btn
wait 3
ultimate 2
ultimate 1
ultimate 5
ultimate 4
ultimate 2
ultimate 3
wait 130
shown FightPrizeFrame
press FightPrizeFrame/return
wait 2
grey LegionPangaeaCampBossFrame/fight
# he may choose who fights next, but knows that it is too early
press LegionPangaeaCampBossFrame/fight
tip PANGAEA_TXT29
wait 0.5
press EmbattleFrame/return
wait 0.5
press LegionPangaeaCampBossFrame/close_btn
text LegionPangaeaFrame/boss_count "1/3"
press LegionPangaeaFrame/boss
tip PANGAEA_TXT29
press LegionPangaeaFrame/rank
wait 0.5
shown LegionPangaeaDPSFrame/row1
