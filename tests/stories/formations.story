# A formation is learned, fought in and raised; what is lacking is told.
hero level 70
game
wait 0.5
shown MainMenuFrame/embattle_btn/btnTips
press MainMenuFrame/embattle_btn
wait 0.5
shown EmbattleFrame/formation_btn/btnTips
press EmbattleFrame/formation_btn
wait 0.5
shown FormationFrame/step_btn/btnTips
press FormationFrame/use_btn_refusal
tip FORMATION_USE_TIPS
ready FormationFrame/step_btn
press FormationFrame/step_btn
sent C2G_WAR_FORMATION_LEVEL {"formationType": 1}
wait 0.5
text FormationFrame/name "Wedge Lv.1"
text FormationFrame/use_btn FORMATION_CANCEL
# the next level is within reach, too
shown FormationFrame/step_btn/btnTips
press FormationFrame/use_btn
sent C2G_WAR_FORMATION_SET {"formationType": 0}
wait 0.3
shown FormationFrame/use_btn/btnTips
press FormationFrame/use_btn
sent C2G_WAR_FORMATION_SET {"formationType": 1}
wait 0.3
hidden FormationFrame/use_btn/btnTips
server G2C_WAR_FORMATION_INFO {"formationInfo": [{"type": 1, "level": 3}, {"type": 2}], "formationUsed": 1}
hidden FormationFrame/step_btn/btnTips
server G2C_WAR_FORMATION_INFO {"formationInfo": [{"type": 1, "level": 2}, {"type": 2}], "formationUsed": 1}
shown FormationFrame/step_btn/btnTips
# whoever comes back finds the one at which he has looked
press FormationFrame/right_btn
text FormationFrame/name "Jaws Lv.1"
press FormationFrame/return
wait 0.5
press EmbattleFrame/formation_btn
wait 0.5
text FormationFrame/name "Jaws Lv.1"
press FormationFrame/left_btn
press FormationFrame/use_btn
sent C2G_WAR_FORMATION_SET {"formationType": 0}
# from the first back to the last, which asks for more than this hero has
press FormationFrame/left_btn
text FormationFrame/name "Twin Lines Lv.1"
grey FormationFrame/step_btn
press FormationFrame/step_btn
sent nothing
tip FORMATION_UNLOCK_LEVEL_NOT_ENOUGH 25
press FormationFrame/right_btn
server G2C_ITEMS {"all": true}
grey FormationFrame/step_btn
press FormationFrame/step_btn
sent nothing
tip FORMATION_UPDATE_MATERIAL_NOT_ENOUGH
# experience fills the bar and never more
server G2C_WAR_FORMATION_INFO {"formationInfo": [{"type": 1, "level": 2, "failedCount": 9}]}
text FormationFrame/success "XP: 100/100"
server G2C_WAR_FORMATION_INFO {"formationInfo": [{"type": 1, "level": 5}]}
shown FormationFrame/most
press FormationFrame/restriction_btn
wait 0.5
shown FormationRestrictionFrame/restrain
