# The companion spirit's gear is worn, enhanced, split and drawn; a week's offer lowers the price.
game
open FairyListFrame
press FairyListFrame/menu2
press FairyListFrame/equip_wuQi_icon
wait 0.3
text FairyEquipFrame/title MAGIC_GEAR_OF_SPIRIT
text "FairyEquipFrame/Spirit Spark/btn" XIE_XIA
press "FairyEquipFrame/Mossy Spark/btn"
sent C2G_FAIRY_ON_EQUIP {"fairyEntryId": 601}
wait 0.3
text "FairyEquipFrame/Mossy Spark/btn" XIE_XIA
text "FairyEquipFrame/Spirit Spark/btn" ZHUANG_BEI
press "FairyEquipFrame/Mossy Spark/btn"
sent C2G_FAIRY_OFF_EQUIP {"fairyEntryId": 601}
wait 0.3
text "FairyEquipFrame/Mossy Spark/btn" ZHUANG_BEI
# whoever taps twice wants to wear it
slow 0.2
press "FairyEquipFrame/Spirit Spark/btn"
wait 0.1
press "FairyEquipFrame/Spirit Spark/btn"
sent C2G_FAIRY_ON_EQUIP {}
wait 1
text "FairyEquipFrame/Spirit Spark/btn" XIE_XIA
slow 0
press FairyEquipFrame/return
wait 0.5

# by one level, then as far as it goes
press FairyListFrame/strengthen
wait 0.3
press "FairyEquipOperateFrame/Mossy Spark/btn"
wait 0.3
press FairyEquipIntensifyFrame/intensify_btn
sent C2G_ITEM_EQUIP_STRENGTHEN {}
wait 0.3
text FairyEquipIntensifyFrame/now/level "Enhanced: 2"
press FairyEquipIntensifyFrame/auto_btn
press ConfirmFrame/ok
wait 0.3
text FairyEquipIntensifyFrame/now/level "Enhanced: 19"
press FairyEquipIntensifyFrame/return
wait 0.3
press FairyEquipOperateFrame/return
wait 0.3

# what it took comes back, for the most part
press FairyListFrame/decompose
wait 0.5
grey FairyEquipDecomposeFrame/split_btn
press "FairyEquipDecomposeFrame/Mossy Spark/tick"
press FairyEquipDecomposeFrame/split_btn
text "FairyEquipDecomposeConfirmFrame/Moss thread/amount" "x20"
press FairyEquipDecomposeConfirmFrame/sure_btn
sent C2G_ITEM_EQUIP_SPLIT {}
tip "Legend powder x16"
wait 0.5
text FairyEquipDecomposeFrame/counter "4/9999"
# more of a piece comes from the exchange
press "FairyEquipDecomposeFrame/Faint Spark/icon"
press ItemHintFrame/action1
wait 0.3
press FunTipsFrame/row1/go_btn
wait 0.3
text MagicEquipExchangeFrame/title MAGIC_WEAPON_EXCHANGE
press MagicEquipExchangeFrame/return
wait 0.5
press FairyEquipDecomposeFrame/return
wait 0.3

press FairyListFrame/exchange
wait 0.3
press MagicEquipExchangeFrame/powder_btn
press ConfirmFrame/ok
sent C2G_FAIRY_EQUIP_EXCHANGE {"index": 1}
wait 0.3
text MagicEquipExchangeFrame/gold_btn EXCHANGE_EQUIP_IN_JING_SHI 15
press MagicEquipExchangeFrame/return
wait 0.3
server G2C_RECHARGE_ACTIVITIES {"activities": [{"name": "weekActivity", "end": 9000000000, "tiers": [{"falg": "JLZB"}]}]}
press FairyListFrame/exchange
wait 0.3
text MagicEquipExchangeFrame/powder_btn EXCHANGE_IN_POWDER 200
text MagicEquipExchangeFrame/gold_btn EXCHANGE_EQUIP_IN_JING_SHI 12
# nobody pays more than he was asked for: the question ends with the week
press MagicEquipExchangeFrame/gold_btn
question UseJingShiExchangeEquip 12
server G2C_RECHARGE_ACTIVITIES {}
hidden ConfirmFrame
text MagicEquipExchangeFrame/gold_btn EXCHANGE_EQUIP_IN_JING_SHI 15
# who has too little powder learns where it is, and the next boxes are opened at once
server G2C_HERO_INFO {"changed": [{"name": "legend_powder", "value": "10"}]}
press MagicEquipExchangeFrame/powder_btn
shown FunTipsFrame
press FunTipsFrame/close_btn
wait 0.5
press MagicEquipExchangeFrame/return
wait 0.5
# a piece can be put on from the bag, not from another companion
server G2C_ITEMS {"all": true, "changed": [{"id": 1, "entry": 2101, "store": 7, "equip_owner": 602}]}
press FairyListFrame/menu2
text FairyListFrame/equip_wuQi_tips PET_EQUIPMENT_TIPS1
server G2C_ITEMS {"changed": [{"id": 2, "entry": 2101}]}
text FairyListFrame/equip_wuQi_tips PET_EQUIPMENT_TIPS2
