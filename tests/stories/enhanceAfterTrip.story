# A piece that the player takes off his pet on the way to more coins rises before his eyes, too.
hero level 70
passed 1054
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_1
wait 1
press "EquipChangeAttributeFrame/Dawn Helmet/work_btn"
wait 0.5
text EquipIntensifyFrame/now/level "Enhanced: 12"
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "10"}]}
press EquipIntensifyFrame/intensify_btn
wait 0.3
press "FunTipsFrame/Daily gifts/go_btn"
wait 1
open GemPetArrayFrame
wait 0.5
swipe 300 780 300 200
wait 1
swipe 300 700 300 460
wait 1
press "GemPetArrayFrame/Marble Lion/auto_no"
wait 0.5
press GemPetArrayFrame/close_btn
wait 0.5
back
wait 1
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "1000000"}]}
press EquipIntensifyFrame/intensify_btn
wait 0.5
text EquipIntensifyFrame/now/level "Enhanced: 13"
