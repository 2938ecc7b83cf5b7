# Whoever looks at a mine of the guards at midnight sees that he can attack it again.
game
press SecondMenuButton/more_btn
wait 0.5
press SecondMenuFrame/relic
wait 0.8
press RelicOpenWelfareFrame/return
wait 0.5
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"relicMineCount\": 5}"}]}
press RelicFrame/relic_page1/relic_wnd5
wait 0.6
grey MyRelicFrame/attack_btn
press MyRelicFrame/attack_btn
tip MY_RELIC_TEXT19
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"relicMineCount\": 0}"}]}
ready MyRelicFrame/attack_btn
