# On a slow line the answer to an older choice takes nobody out of the lineup again.
hero level 60
passed 1080
game
press MainMenuFrame/embattle_btn
wait 0.6
press EmbattleFrame/reserve_btn
press ConfirmFrame/ok
wait 0.6
slow 1
press "AltemateFrame/Oak Stag"
press AltemateFrame/sure_btn
wait 0.4
press EmbattleFrame/reserve_btn
press ConfirmFrame/ok
wait 3
press "AltemateFrame/Honey Badger"
press AltemateFrame/sure_btn
sent C2G_CAMPAIGN_SET_ALTEMATE {"pets": [115, 133]}
wait 3

press "EmbattleFrame/Ash Fox"
press EmbattleFrame/sure_btn
wait 0.5
press MainMenuFrame/embattle_btn
wait 0.5
press "EmbattleFrame/Kite Dancer"
press EmbattleFrame/sure_btn
wait 0.4
press MainMenuFrame/embattle_btn
wait 0.4
press "EmbattleFrame/Velvet Bat"
wait 3
press EmbattleFrame/sure_btn
sent C2G_CAMPAIGN_ARRAY {"pets": [138, 140, 0, 0, 0, 0]}
