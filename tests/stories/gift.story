# A bouquet for a friend; a letter that has expired; goods that ask for more than there is.
game
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu2
wait 1
server G2C_ITEMS {"all": true, "changed": [{"id": 1, "entry": 40050, "count": 2}, {"id": 2, "entry": 40010, "deadline_time": 1600000000}, {"id": 3, "entry": 40030, "count": 4}]}
wait 0.5
press "ItemBeiBaoFrame/Letter of a new name/use_btn"
tip CHANGE_NAME_TIPS2
press "ItemBeiBaoFrame/Torn page/compose_btn"
tip HECHENGSHULIANG 5
press ItemBeiBaoFrame/Bouquet/use_btn
wait 0.5
press ChooseMemberFrame/row1/choose_btn
sent C2G_FRIEND_USE_ITEM {"itemUid": 1, "itemCount": 1}
wait 0.5
hidden ChooseMemberFrame
