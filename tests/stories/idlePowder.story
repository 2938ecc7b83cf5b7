# Legend powder that lies idle calls once a day, while it buys something that a fighter would wear.
hero level 45
hero legend_powder 600
game
wait 0.5
press MainMenuFrame/equip_make_btn
wait 1
shown EquipMakeFrame/btn_parent_5/btnTips
press EquipMakeFrame/btn_parent_5
wait 1
shown "DustToLegendFrame/Dawn Sword/exchange_btn/btnTips"
server G2C_HERO_INFO {"changed": [{"name": "legend_powder", "value": "599"}]}
hidden "DustToLegendFrame/Dawn Sword/exchange_btn/btnTips"
server G2C_HERO_INFO {"changed": [{"name": "legend_powder", "value": "600"}]}
press DustToLegendFrame/return
wait 1
hidden EquipMakeFrame/btn_parent_5/btnTips
# past midnight
online 7200
wait 2
shown EquipMakeFrame/btn_parent_5/btnTips
