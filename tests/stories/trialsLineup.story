# Who has fallen in the trials cannot be chosen there, and keeps his place in the campaign. The wounded show how much
# they have left.
hero level 60
passed 1080
game
server G2C_DRAGON_QUEST_INFO {"setp": 5, "count": 2, "point": 60, "bossCount": 3, "hardnum": 2, "currentevent": "monster", "eventInfo": 4021}
open BraveTrialsMainFrame
wait 4
server G2C_DRAGON_QUEST_HPRP {"pets": [{"entry": 138, "hp": 0}, {"entry": 140, "hp": 0}, {"entry": 101, "hp": 300, "most": 1000}]}
press BraveTrialsMainFrame/elem_btn
wait 0.5
text "EmbattleFrame/Ash Fox/icon/caption" "30%"
press EmbattleFrame/sure_btn
wait 1
sent C2G_CAMPAIGN_ARRAY {"pets": [101, 136, 122, 138, 140, 0]}

# Not even when he looks at the reserves first, and then does not fight.
press BraveTrialsMainFrame/elem_btn
wait 0.5
press EmbattleFrame/reserve_btn
press ConfirmFrame/ok
sent C2G_CAMPAIGN_ARRAY {"pets": [101, 136, 122, 138, 140, 0]}
wait 0.5
press AltemateFrame/return
wait 0.5
press EmbattleFrame/return
