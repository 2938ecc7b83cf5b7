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

# Ore from the campaign: the way names the first stage that has it, and later leads to one that he has cleared.
passed 1031
game
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu4
wait 1
press "ItemBeiBaoFrame/Comet ore/image"
wait 0.3
press ItemHintFrame/action1
wait 0.5
text "FunTipsFrame/Campaign/des" FUN_TIPS_STAGE "6-4"
grey "FunTipsFrame/Campaign/go_btn"
passed 1056
game
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu4
wait 1
press "ItemBeiBaoFrame/Comet ore/image"
wait 0.3
press ItemHintFrame/action1
wait 0.5
press "FunTipsFrame/Campaign/go_btn"
wait 0.5
text CopyCardFrame/title "The Drowned Temple"
