# What can be forged says so, and leads to the list of its kind.
game
press MainMenuFrame/beibao_btn
wait 1
press ItemBeiBaoFrame/menu1
wait 0.5
press "ItemBeiBaoFrame/Frost Sword"
wait 0.3
press ItemHintFrame/action2
wait 0.5
press FunTipsFrame/Forge/go_btn
wait 0.5
shown "WeaponMakeFrame/Frost Sword"
press WeaponMakeFrame/return
wait 0.5
press ItemBeiBaoFrame/sceond9
wait 1
press "ItemBeiBaoFrame/Sun Mask"
wait 0.3
press ItemHintFrame/action2
wait 0.5
press FunTipsFrame/Forge/go_btn
wait 0.5
shown "AccessoriesMakeFrame/Frost Mask"
