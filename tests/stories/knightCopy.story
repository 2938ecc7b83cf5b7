# The knights' trial pays in points, half of them to who comes alone, and their shop takes them.
hero level 60
game
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/knightCopy
wait 0.5
grey KnightCopyFrame/team
ready KnightCopyFrame/enter
press KnightCopyFrame/team
tip HORSEMAN_TEAMCONDITION
press KnightCopyFrame/enter
wait 0.5
text KnightHouseFrame/hint LONG_DOWN_INFO
press KnightHouseFrame/skill1
press ConfirmFrame/ok
wait 0.5
press KnightHouseFrame/touch
wait 0.5
press EmbattleFrame/sure_btn
wait 0.6
fought
wait 1
press KnightHouseFrame/touch
wait 0.5
press EmbattleFrame/sure_btn
wait 0.6
fought
wait 1
press RuinZonePassFrame/close_btn
wait 0.5
press KnightHouseFrame/return
wait 0.3
text KnightCopyFrame/point "30"
press KnightCopyFrame/shop
wait 0.6
press "KnightShopFrame/Sweep ticket/buy_btn"
wait 0.4
press NpcItemDealFrame/sure_btn
wait 0.5
text KnightShopFrame/point "10"
text "KnightShopFrame/Sweep ticket/limit" "Left today: 4"
# At midnight there is as much as before.
time 7300
wait 2
text "KnightShopFrame/Sweep ticket/limit" "Left today: 5"
press KnightShopFrame/return
wait 0.5

# Nobody fights there without a pet.
press KnightCopyFrame/enter
wait 0.5
press KnightHouseFrame/touch
wait 0.5
press "EmbattleFrame/Ash Fox"
press "EmbattleFrame/Kite Dancer"
press "EmbattleFrame/Velvet Bat"
press "EmbattleFrame/Marble Lion"
press "EmbattleFrame/Opal Serpent"
press EmbattleFrame/sure_btn
tip TEXT_TIPS_NO_PET
shown EmbattleFrame
# A young pet alone loses there, and the enemy stands where he stood.
press "EmbattleFrame/Dusk Knight"
press EmbattleFrame/sure_btn
wait 0.6
fought
wait 1
press KnightHouseFrame/return
wait 0.3
hidden KnightHouseFrame
text KnightCopyFrame/point "10"
