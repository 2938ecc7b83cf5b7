# The holy dragon, from its egg to its second skill.
hero level 60
item 40770 1
item 40771 400
item 40773 5
item 40774 11
game
press SecondMenuButton/more_btn
press SecondMenuFrame/dragon
press HolyDragonFrame/start
press HolyDragonStartHatchFrame/sure_btn
wait 1
shown HolyDragonFrame/countdown
# a server that is a moment behind is not asked without end
server G2C_DRAGON_INFO {"dragon": {"hatchFlag": 1, "btime": 1}}
sent C2G_DRAGON_INFO {}
server G2C_DRAGON_INFO {"dragon": {"hatchFlag": 1, "btime": 1}}
sent nothing
wait 2

# pearls warm the egg
press HolyDragonFrame/develop_all
wait 1
text HolyDragonFrame/level FAIRY_LEVEL 1
# its new level shines no more when only the hero rises
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "3"}]}
hidden HolyDragonFrame/star_actorView10
press HolyDragonFrame/develop_all
wait 1
image HolyDragonFrame/star1 xing_Xiao
image HolyDragonFrame/star2 sl_xingBg01
# what each star gives, from the one that it has
press HolyDragonFrame/property
wait 0.5
shown HolyDragonPropertyFrame/row2/here
text HolyDragonPropertyFrame/row2/gives "Attack+22#brDefence+11#brHealth+132"
press HolyDragonPropertyFrame/return
wait 0.5

# one slot holds one skill; scales open the next
shown HolyDragonFrame/slot1/btnTips
press HolyDragonFrame/slot1
wait 0.5
press "HolyDragonSkillListFrame/Ember heart/use"
wait 0.2
ready "HolyDragonSkillListFrame/Ember heart/use"
grey "HolyDragonSkillListFrame/Scale coat/use"
press "HolyDragonSkillListFrame/Scale coat/use"
tip RESULT_DRAGON_SLOTS
back
wait 0.5
hidden HolyDragonFrame/slot1/btnTips
press HolyDragonFrame/slot3
tip CLICK_LOCK_INFO
press HolyDragonFrame/slot2
wait 0.5
press HolySkillAddSlotFrame/sure_btn
wait 0.5
hidden HolySkillAddSlotFrame
shown HolyDragonFrame/slot2/btnTips
press HolyDragonFrame/slot2
wait 0.5
press "HolyDragonSkillListFrame/Scale coat/use"
wait 0.2
back
wait 0.5
image HolyDragonFrame/skill2 skill_shield

# a soul wakes and is fed; hidden ones wait until the others have grown
press HolyDragonFrame/souls
wait 0.5
press DragonSoulPropertyFrame/resonate
wait 0.5
text DragonSoulResonceFrame/row1/text1 "2 hidden souls at level 1"
hidden DragonSoulResonceFrame/row1/gou
press DragonSoulResonceFrame/return
wait 0.5
press DragonSoulPropertyFrame/soul1
wait 0.5
press DragonSoulActivelevelFrame/activebtn
wait 0.2
text DragonSoulActivelevelFrame/soulLevel_2 "Lv.1"
press DragonSoulActivelevelFrame/promotebtn
wait 0.7
grey DragonSoulActivelevelFrame/promotebtn
press DragonSoulActivelevelFrame/promotebtn
tip HRAGON_SOUL_TEXT24
press DragonSoulActivelevelFrame/soulBg1
tip HRAGON_SOUL_TEXT21 3
grey DragonSoulActivelevelFrame/activebtn

# a newer server may tell of levels that this game does not know
server G2C_DRAGON_PEARL_DATA {"souls": [{"soul": "light", "level": 99, "exp": 3}]}
wait 0.2
text DragonSoulActivelevelFrame/soulLevel_1 "Lv.99"
