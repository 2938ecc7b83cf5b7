# Where nothing is left to gain nothing is taken for it, and no goal asks for it.
passed 1096
hero level 100
hero sacrifice 50
hero store_cash 90000000
pet 101 100
item 40125 20
item 40342 50
keeps teamSkills {"levels": [100, 100, 100, 100, 100, 99]}
keeps mounts {"curUse": 5}
keeps skyTower {"best": 60, "claimed": [1, 2, 3, 4, 5, 6]}
keeps holyDragon {"dragon": {"hatchFlag": 1, "level": 6, "skillSlot": 4}}
keeps fairies {"fairies": [{"id": 601, "entryId": 601, "state": 2, "level": 99, "xp": 9900, "propertyGrowValue": [{"field": 1, "value": 1.82}, {"field": 2, "value": 1.84}, {"field": 3, "value": 1.86}, {"field": 4, "value": 1.88}], "pearlList": [{"level": 20, "value": 100, "words": [1, 6]}, {"level": 20, "value": 100, "words": [2, 7]}, {"level": 20, "value": 100, "words": [3, 6]}, {"level": 20, "value": 100, "words": [4, 7]}]}]}
game

open MountsFrame
text MountsFrame/name "Moon wolf"
back
open TeamSkillFrame
grey TeamSkillFrame/shenji1
press TeamSkillFrame/shenji1
tip TEAM_SKILL_FULL
ready TeamSkillFrame/shenji6
press TeamSkillFrame/shenji6
wait 1
sent C2G_LEARN_EQUIP_ENCHANT
text TeamSkillFrame/jin_bi_shuliang6 TEAM_SKILL_FULL
press TeamSkillFrame/shenji6
tip TEAM_SKILL_FULL
back

open FairyListFrame
press FairyListFrame/useAll
wait 0.2
text FairyListFrame/exp MOST
press FairyListFrame/useAll
tip FAIRY_LEVEL_REACH_MAX
sent nothing
press FairyListFrame/remake
wait 0.5
grey FairyRemakeFrame/remake_btn
press FairyRemakeFrame/remake_btn
sent C2G_FAIRY_REFORM
tip RESULT_WORK_GOOD_ENOUGH
server G2C_ITEMS {"all": true}
press FairyRemakeFrame/remake_btn
tip RESULT_WORK_GOOD_ENOUGH
sent nothing
back
back
open SacrificeFrame
grey SacrificeFrame/raise_btn
back

open ImmolationFrame
press "ImmolationFrame/Lv. 100"
text ImmolationFrame/xp_text MOST
grey ImmolationFrame/feed_btn
back
open HolyDragonFrame
