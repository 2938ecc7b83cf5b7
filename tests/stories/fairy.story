# The companion spirit comes along, eats and learns skills.
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/fairy
wait 0.6
# the menu that led there closes at a touch; opened again over the spirit, it brings it to the front
tap 576 910
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/fairy
text FairyListFrame/level FAIRY_LEVEL 34
text FairyListFrame/exp "120/380"
press FairyListFrame/followBtn
sent C2G_FAIRY_SET_STATE {"goalState": 2, "fairyEntryId": 601}
text FairyListFrame/followTitle CANCEL_FOLLOW_HERO
# one bottle, then all of them; there is a tip for the new level
press FairyListFrame/lowGradeDev
text FairyListFrame/exp "170/380"
text FairyListFrame/giftNum "x39"
press FairyListFrame/useAll
text FairyListFrame/level FAIRY_LEVEL 39
text FairyListFrame/giftNum "x0"
wait 0.7
press FairyListFrame/useAll
sent nothing
shown FunTipsFrame
wait 0.4
press FunTipsFrame/close_btn
wait 0.5
# a touch beside its attributes closes only these
press FairyListFrame/abilityBtn
wait 0.4
tap 320 20
wait 0.4
hidden FairyPropertyFrame
shown FairyListFrame
# a skill goes into a slot, and off again from wherever it sits
press FairyListFrame/skillIcon_4
wait 0.5
press "FairySkillListFrame/Thorn Dance/act"
sent C2G_FAIRY_SET_SKILL {"fairyEntryId": 601, "pos": 4, "skillId": 7061}
text "FairySkillListFrame/Thorn Dance/act" CANSEL_USE_SKILL
press "FairySkillListFrame/Moss Coat/act"
sent C2G_FAIRY_SET_SKILL {"fairyEntryId": 601, "pos": 2, "skillId": 0}
text "FairySkillListFrame/Moss Coat/act" USE
# the next one goes into the same slot, as the buttons show
press "FairySkillListFrame/Moss Coat/act"
text "FairySkillListFrame/Moss Coat/act" CANSEL_USE_SKILL
text "FairySkillListFrame/Thorn Dance/act" USE
hidden TagTips1
press "FairySkillListFrame/Thorn Dance/act"
swipe 300 780 300 100
wait 1
text "FairySkillListFrame/Swift Moon/needs" "50 spirit levels needed"
hidden "FairySkillListFrame/Swift Moon/act"
press FairySkillListFrame/return
wait 0.5
image FairyListFrame/skillIcon_4 "skill_claws"
image FairyListFrame/skillIcon_2 "jiaHao"
# the further slots open with pearls, levels and a knot
press FairyListFrame/menu3
press FairyListFrame/pearl_skillIcon_3
tip "From spirit level 40, 4 pearls of level 6 open this slot."
press FairyListFrame/pearl_skillIcon_5
tip PEARL_TEXT36
grey FairyListFrame/pearlBtn
press FairyListFrame/pearlBtn
tip PEARL_TEXT25
press FairyListFrame/return
wait 0.6
hidden FairyListFrame
tap 100 700
wait 0.5
swipe 300 500 302 500
wait 1
# who is grown up eats no more, and who has no spirit can do nothing
open FairyListFrame
server G2C_FAIRIES {"fairies": [{"id": 1, "entryId": 601, "level": 100}]}
text FairyListFrame/exp "MAX"
press FairyListFrame/lowGradeDev
sent nothing
tip FAIRY_LEVEL_REACH_MAX
server G2C_FAIRIES {"fairies": []}
hidden FairyListFrame/exp
press FairyListFrame/followBtn
sent nothing
