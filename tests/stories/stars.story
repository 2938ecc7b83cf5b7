# A star is added when all that it takes is there. Whoever lacks powder gets boxes, and they are opened at once.
hero level 40
game
server G2C_CAMPAIGN_PASSED {"stages": [1054]}
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_6
wait 1
text EquipChangeAttributeFrame/count_label "4/9999"
grey "EquipChangeAttributeFrame/Dawn Helmet/work_btn"
text "EquipChangeAttributeFrame/Dawn Helmet/rank" "Enhanced:12(too low)"
press "EquipChangeAttributeFrame/Dawn Sword/work_btn"
wait 0.5
text EquipAddStarFrame/need_item_wnd1/item_count "40/2"
text EquipAddStarFrame/now/value "Attack+129"
text EquipAddStarFrame/next/value "Attack+142"
text EquipAddStarFrame/rate_text "100%"
press EquipAddStarFrame/star_btn
wait 0.5
text EquipAddStarFrame/now/value "Attack+142"
text EquipAddStarFrame/need_item_wnd1/item_count "38/4"
server G2C_HERO_INFO {"changed": [{"name": "legend_powder", "value": "10"}]}
wait 0.2
press EquipAddStarFrame/star_btn
wait 0.5
text FunTipsFrame/name "Legend powder box"
server G2C_ITEM_GAIN {"itemEntryId": 40038, "count": 1}
sent C2G_ITEM_USE {"count": 3}
wait 0.5
press FunTipsFrame/close_btn
wait 0.5
server G2C_ITEM_GAIN {"itemEntryId": 40038, "count": 1}
sent nothing
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "10"}]}
press EquipAddStarFrame/star_btn
tip DO_NOT_HAVE_ENOUGH_MONEY
shown FunTipsFrame
sent nothing
