# An empty page sends the mascot in; a thing that arrives sends it away.
passed 1060
game
press MainMenuFrame/beibao_btn
wait 0.3
press ItemBeiBaoFrame/menu3
wait 1
hidden ItemBeiBaoFrame/dialogue
server G2C_ITEMS {"all": true}
wait 1.2
shown ItemBeiBaoFrame/dialogue
text ItemBeiBaoFrame/dialogue BEIBAO_HIMI3
press ItemBeiBaoFrame/hero1_frame
sent C2G_GET_SURPRIZE
server G2C_ITEMS {"changed": [{"id": 5, "entry": 51001, "count": 3}]}
hidden ItemBeiBaoFrame/dialogue
text ItemBeiBaoFrame/plain_wnd4/row1/shuliang "x3"
# it goes into the button it came from, and opens from it again at its first page
server G2C_ITEMS {"all": true}
press ItemBeiBaoFrame/return
wait 0.3
hidden ItemBeiBaoFrame
press MainMenuFrame/beibao_btn
wait 0.3
shown ItemBeiBaoFrame/second_menu
place ItemBeiBaoFrame 0 50
press ItemBeiBaoFrame/btn_jiaoyisuo
shown GoodSellFrame
hidden ItemBeiBaoFrame
