# Mounts join a hero from level 20 on. He rides one, and gives them gear.
hero level 40
item 2601 1
game
open SecondMenuFrame
wait 0.5
press SecondMenuFrame/mounts
wait 0.5
text MountsFrame/name "Brown pony"
press MountsFrame/ride
wait 0.2
text MountsFrame/ride MOUNTS_DISMOUNT
press MountsFrame/next_btn
text MountsFrame/ride MOUNTS_RIDE
press MountsFrame/next_btn
hidden MountsFrame/ride
text MountsFrame/coming MOUNTS_COMING 50

press MountsFrame/gear/equip_wuQi
wait 0.5
text FairyEquipFrame/title MOUNTS_GEAR
press "FairyEquipFrame/Old Lance/btn"
wait 0.2
text "FairyEquipFrame/Old Lance/btn" XIE_XIA
press FairyEquipFrame/return
wait 0.5
press MountsFrame/strengthen
wait 0.5
press "FairyEquipOperateFrame/Old Lance/btn"
wait 0.5
press FairyEquipIntensifyFrame/return
wait 0.5
press FairyEquipOperateFrame/return
wait 0.5
press MountsFrame/exchange
wait 0.5
shown MagicEquipExchangeFrame
