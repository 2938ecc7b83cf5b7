# With friends the knights' trial pays in full.
hero level 60
game
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/team
wait 0.3
press TeamMemberFrame/invite2
wait 0.5
press ChooseMemberFrame/Alder/choose_btn
wait 0.5
press TeamMemberFrame/invite3
wait 0.5
press ChooseMemberFrame/Edda/choose_btn
wait 0.5
press TeamMemberFrame/return
wait 0.3
press SecondMenuFrame/knightCopy
wait 0.5
grey KnightCopyFrame/enter
press KnightCopyFrame/enter
tip RUIN_ZONE_TIPS26
ready KnightCopyFrame/team
press KnightCopyFrame/team
wait 0.5
press KnightHouseFrame/touch
wait 2
press TeamMemberFrame/start_btn
wait 1
fought
wait 1
press KnightHouseFrame/touch
wait 0.5
press TeamMemberFrame/start_btn
wait 1
fought
wait 1
press KnightHouseFrame/touch
wait 0.5
press TeamMemberFrame/start_btn
wait 1
fought
wait 1
press RuinZonePassFrame/close_btn
wait 0.5
press KnightHouseFrame/return
wait 0.3
text KnightCopyFrame/point "60"
press KnightCopyFrame/team
wait 0.5
press KnightHouseFrame/touch
wait 2
press TeamMemberFrame/start_btn
wait 2
shown FightFrame
wait 100
press FightLostFrame/return
wait 1
shown KnightHouseFrame
# who follows a captain there may go in, too
press KnightHouseFrame/return
wait 0.5
server G2C_TEAM {"members": [{"id": 900001, "name": "Alder"}, {"id": $hero, "name": "Rowan"}], "teamState": 4}
ready KnightCopyFrame/team
server G2C_TEAM {"members": [{"id": 900001, "name": "Alder"}, {"id": $hero, "name": "Rowan"}], "teamState": 1}
grey KnightCopyFrame/team
