# Nothing is paid or fought for whoever fetches from the market what his lineup lacks.
hero VIP_level 2
hero level 49
game
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press "OrdinaryActivityFrame/The great dragon/go_btn"
wait 1
press ActivityFrame/Enter_btn
wait 2
press BossSKillFrame/auto_btn
wait 0.5
press BossAutoFightFrame/option2
press BossAutoFightFrame/sure_btn
press BossSKillFrame/embattle_btn
wait 0.5
press EmbattleFrame/gear_btn
wait 0.5
press "GemPetArrayFrame/Ash Fox/equip_yiFu"
wait 0.5
press ChangeEquipmentFrame/forge_btn
wait 0.8
press "ArmorMakeFrame/Storm Armour/make_btn"
wait 0.5
server G2C_ITEMS {"changed": [], "all": true}
press EquipmakehintFrame/item3
wait 0.5
press FunTipsFrame/Market/go_btn
wait 10
text BossSKillFrame/guwu_lv "Lv.0"
