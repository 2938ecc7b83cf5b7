# Moon nectar calls with a red dot only while the spirit can grow.
keeps fairies {"fairies": [{"id": 601, "entryId": 601, "state": 2, "level": 99, "xp": 9900}]}
item 40126 60
game
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu2
wait 0.5
shown "ItemBeiBaoFrame/Moon nectar/batch_btn/btnTips"
press "ItemBeiBaoFrame/Moon nectar/batch_btn"
wait 0.5
press DealItemFrame/sure_btn
wait 0.5
hidden "ItemBeiBaoFrame/Moon nectar/batch_btn/btnTips"
