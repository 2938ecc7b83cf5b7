# What waits shows on the way there, and mostly in the window that has it, until it has been taken.
hero level 62
item 40125 3
item 40126 2
game
wait 1
press SecondMenuButton/more_btn
wait 0.5
shown SecondMenuFrame/fairy/btnTips
press SecondMenuFrame/fairy
wait 0.6
press FairyListFrame/useAll
wait 1
# the other kind of nectar lies in the bag
press FairyListFrame/useAll
wait 0.5
text FunTipsFrame/row1/des "Moon nectar feeds it as well"
press FunTipsFrame/row1/go_btn
wait 0.5
press DealItemFrame/next_btn
press DealItemFrame/sure_btn
sent C2G_ITEM_USE {"count": 2}
wait 0.5
# free slots, and skills for them
press FairyListFrame/skillIcon_5
wait 0.5
press "FairySkillListFrame/Thorn Dance/act"
press FairySkillListFrame/return
wait 0.5
press FairyListFrame/skillIcon_4
wait 0.5
swipe 300 700 300 400
wait 1
press "FairySkillListFrame/Tide Veil/act"
press FairySkillListFrame/return
wait 0.5
press FairyListFrame/menu3
press FairyListFrame/pearl_skillIcon_2
wait 0.5
swipe 300 700 300 300
wait 1
press "FairySkillListFrame/Spark Rain/act"
press FairySkillListFrame/return
wait 0.5
press FairyListFrame/return
wait 0.6
shown SecondMenuFrame/fairy
hidden SecondMenuFrame/fairy/btnTips

# the layers of the ruins begin anew each week, which he knows as soon as he has looked
shown SecondMenuFrame/ruinZone/btnTips
press SecondMenuFrame/ruinZone
wait 0.6
press RuinZoneFrame/return
wait 0.6
hidden SecondMenuFrame/ruinZone/btnTips
# the mines, too, he knows as soon as he has looked, whatever changes about him
shown SecondMenuFrame/relic/btnTips
press SecondMenuFrame/relic
wait 0.8
press RelicOpenWelfareFrame/return
wait 0.5
press RelicFrame/return
wait 0.8
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "5000"}]}
wait 0.5
hidden SecondMenuFrame/relic/btnTips

# an ember comes for the dragon's egg
hidden SecondMenuFrame/dragon/btnTips
server G2C_ITEMS {"changed": [{"id": 900001, "entry": 40770, "count": 1}]}
wait 0.5
shown SecondMenuFrame/dragon/btnTips
press SecondMenuFrame/dragon
wait 0.5
shown HolyDragonFrame/start/btnTips
server G2C_ITEMS {"changed": [{"id": 900001, "entry": 40770, "count": 0}]}
wait 0.5
hidden HolyDragonFrame/start/btnTips
# and its picture tells where to get another one
grey HolyDragonFrame/start
press HolyDragonFrame/start
tip SKILL_HINT_NOT_ENOUGH_CAILIAO
press HolyDragonFrame/hatch_item
wait 0.5
text FunTipsFrame/name "Everlasting ember"

press FunTipsFrame/close_btn
wait 0.5
press HolyDragonFrame/return
wait 0.5
# the bag's tabs lead to something new
server G2C_ITEM_GAIN {"itemEntryId": 40342, "count": 1}
wait 0.3
shown MainMenuFrame/beibao_btn/btnTips
press MainMenuFrame/beibao_btn
wait 0.6
shown ItemBeiBaoFrame/menu2/btnTips
press ItemBeiBaoFrame/menu2
wait 0.6
shown "ItemBeiBaoFrame/Purse of coins/use_btn"
hidden MainMenuFrame/beibao_btn/btnTips
press ItemBeiBaoFrame/return
wait 0.6
# also at the slot of a new piece
server G2C_ITEM_GAIN {"itemEntryId": 1203, "count": 1}
wait 0.3
shown MainMenuFrame/beibao_btn/btnTips
press MainMenuFrame/beibao_btn
wait 0.6
press ItemBeiBaoFrame/sceond3
wait 0.6
text ItemBeiBaoFrame/Equip_wnd/row1/name "Dawn Helmet"
hidden MainMenuFrame/beibao_btn/btnTips
