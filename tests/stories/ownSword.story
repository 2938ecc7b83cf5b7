# All ordinary gear of one name gives the same, and its card says how much.
game
press MainMenuFrame/beibao_btn
wait 0.5
drag "ItemBeiBaoFrame/Green Sword/image" "ItemBeiBaoFrame/Dawn Sword/image"
wait 1.5
press "ItemBeiBaoFrame/Plain Sword/image"
wait 0.5
text ItemHintFrame/card/details "Attack+12"
