# The circle of sacrifice: its nodes rise one after another, and its levels earn hoops.
passed 1084
game
wait 0.5
shown MainMenuFrame/pet_btn/btnTips
press MainMenuFrame/pet_btn
wait 0.5
shown SubordinateInfoFrame/recruit_btn/btnTips
press SubordinateInfoFrame/recruit_btn
wait 0.5
shown SpaceTimeFrame/teamSkill/btnTips
# who comes for a week looks so while he is away
grey SpaceTimeFrame/rare
press SpaceTimeFrame/rare
tip PET_WAY_RARE_NONE
press SpaceTimeFrame/teamSkill
wait 0.8
shown SacrificeFrame/raise_btn/btnTips
# the red dots go with the last coins that he can spare
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "1000"}]}
wait 0.3
hidden SacrificeFrame/raise_btn/btnTips
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "250000"}]}
wait 0.3
shown SacrificeFrame/raise_btn/btnTips
text SacrificeFrame/circle_level "Lv12"
text SacrificeFrame/damage "Attack+9%"
text SacrificeFrame/tip1 "Attack+0.25%"
press SacrificeFrame/formation_btn_refusal
tip FORMATION_TITLE_OPEN_TIPS 65
press SacrificeFrame/raise_btn
wait 0.5
text OnSacrificeFrame/rate "Chance of success:79%"
server G2C_SERVER_EVENT {"serverEvent": 3}
text OnSacrificeFrame/rate "Chance of success:79%+5%"
# it looks shut as long as a coin is short
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "6499"}]}
grey OnSacrificeFrame/sure_btn
press OnSacrificeFrame/sure_btn
tip TEAMSKILL_HIMI3
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "6500"}]}
ready OnSacrificeFrame/sure_btn
press OnSacrificeFrame/sure_btn
sent C2G_LEARN_EQUIP_ENCHANT {"index": 183}
wait 0.5
# the last of the six brings the next level
server G2C_SACRIFICE {"next": 188}
hidden OnSacrificeFrame
wait 1.2
text SacrificeFrame/damage "Attack+10%"
press SacrificeFrame/switch_btn
wait 0.6
press "SacrificeFrame/hoops/20 levels"
text SacrificeFrame/not_yet SACRIFICE_TRAIL_FROM 20
press "SacrificeFrame/hoops/10 levels"
text SacrificeFrame/not_yet ""
press SacrificeFrame/use_btn
sent C2G_PLAYER_SET_USE_SACHOOP_LV {"useLevel": 10}
wait 2
press SacrificeFrame/cancel_btn
sent C2G_PLAYER_SET_USE_SACHOOP_LV {"useLevel": 100}
wait 0.3
hidden SacrificeFrame/use_btn
hidden SacrificeFrame/cancel_btn
press SacrificeFrame/switch_btn
wait 0.6
shown SacrificeFrame/raise_btn
# whoever saves his coins is called no more today
press SacrificeFrame/return
wait 0.6
hidden SpaceTimeFrame/teamSkill/btnTips
