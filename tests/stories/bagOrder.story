# Each slot lists what is worn first, then the best of the bag; the goods stay where they were scrolled to.
game
press MainMenuFrame/beibao_btn
wait 1
press ItemBeiBaoFrame/menu1
wait 0.5
text ItemBeiBaoFrame/Equip_wnd/row1/name "Dawn Sword"
text ItemBeiBaoFrame/Equip_wnd/count_label "23/9999"
# a poor sword that a pet wears comes before every sword of the bag; of equals the less enhanced one
server G2C_ITEMS {"changed": [{"id": 1, "entry": 1001, "store": 4, "equip_owner": 101, "equip_quality": 1}, {"id": 2, "entry": 1005, "equip_quality": 5, "enhance_level": 1}, {"id": 3, "entry": 1004, "equip_quality": 4, "take_effect": true}]}
wait 1
text ItemBeiBaoFrame/Equip_wnd/row1/name "Plain Sword"
text ItemBeiBaoFrame/Equip_wnd/row1/owner "Ash Fox (equipped)"
text ItemBeiBaoFrame/Equip_wnd/row3/rank "Enhanced:1"
text ItemBeiBaoFrame/Equip_wnd/row4/rank "Enhanced:5"
press ItemBeiBaoFrame/sceond2
text ItemBeiBaoFrame/Equip_wnd/row1/name "Storm Armour"
press ItemBeiBaoFrame/sceond3
text ItemBeiBaoFrame/Equip_wnd/row1/name "Dawn Helmet"
press ItemBeiBaoFrame/sceond4
text ItemBeiBaoFrame/Equip_wnd/row1/name "Dawn Boots"
press ItemBeiBaoFrame/sceond6
text ItemBeiBaoFrame/Equip_wnd/row1/name "Spirit Veil"
press ItemBeiBaoFrame/sceond7
text ItemBeiBaoFrame/Equip_wnd/row1/name "Spirit Crown"
press ItemBeiBaoFrame/sceond8
text ItemBeiBaoFrame/Equip_wnd/row1/name "Spirit Wings"
press ItemBeiBaoFrame/sceond9
wait 1
text ItemBeiBaoFrame/Equip_wnd/row1/name "Comet Mask"
press ItemBeiBaoFrame/sceond5
wait 1
text ItemBeiBaoFrame/Equip_wnd/row1/name "Spirit Spark"
text ItemBeiBaoFrame/Equip_wnd/row1/score ""
press ItemBeiBaoFrame/menu2
wait 1
drag "ItemBeiBaoFrame/Fox charm/image" "ItemBeiBaoFrame/Torn page/image"
wait 1
place "ItemBeiBaoFrame/Stamina potion" 10 257
server G2C_ITEMS {"changed": [{"id": 4, "entry": 40060, "count": 1}]}
place "ItemBeiBaoFrame/Stamina potion" 10 257
