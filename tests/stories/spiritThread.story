# Whoever has fetched more thread is back where he came from, and then at the piece alone.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/fairy
wait 1
press FairyListFrame/menu2
press FairyListFrame/strengthen
wait 0.5
press "FairyEquipOperateFrame/Mossy Spark/btn"
wait 0.5
press FairyEquipIntensifyFrame/auto_btn
press ConfirmFrame/ok
wait 1
press FairyEquipIntensifyFrame/need_item_wnd1
wait 0.5
press "FunTipsFrame/Companion spirit/go_btn"
wait 1
back
wait 1
shown FairyEquipIntensifyFrame
back
wait 1
hidden FairyEquipOperateFrame
hidden FairyListFrame
