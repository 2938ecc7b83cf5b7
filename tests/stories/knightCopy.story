# The knights' trial pays in points, and their shop takes them.
hero level 60
game
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
picture /tmp/instances/s/knight0.png
press SecondMenuFrame/knightCopy
wait 0.5
picture /tmp/instances/s/knight1.png
press KnightCopyFrame/team
tip HORSEMAN_TEAMCONDITION
press KnightCopyFrame/enter
wait 0.5
picture /tmp/instances/s/knight2.png
press KnightHouseFrame/skill1
press ConfirmFrame/ok
wait 0.5
press KnightHouseFrame/touch
wait 0.5
press EmbattleFrame/sure_btn
wait 0.6
fought
wait 1
picture /tmp/instances/s/knight3.png
press KnightHouseFrame/touch
wait 0.5
press EmbattleFrame/sure_btn
wait 0.6
fought
wait 1
picture /tmp/instances/s/knight4.png
press RuinZonePassFrame/close_btn
wait 0.5
press KnightHouseFrame/return
wait 0.3
text KnightCopyFrame/point "30"
press KnightCopyFrame/shop
wait 0.6
picture /tmp/instances/s/knight5.png
press "KnightShopFrame/Sweep ticket/buy_btn"
wait 0.4
picture /tmp/instances/s/knight6.png
