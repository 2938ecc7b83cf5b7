# A goal runs out while the map is closed, and the map tells of it.
passed 1012
game
server G2C_EXCITE_LIMIT_CAMPAIGN {"campaignIndex": 2, "campaignRemainTime": 108309}
press MainMenuFrame/campaign_btn
wait 0.3
text CopyCardFrame/excite_tips CAMPAIGN_EXCITE_TIPS "30:05:08" "Stage 3-9" "Star stone x3, 100 diamonds"
# which stage nobody has passed is news for those who come near it
hidden CopyCardFrame/shou_tong_rd
press CopyCardFrame/return
passed 1054
press MainMenuFrame/campaign_btn
wait 0.3
text CopyCardFrame/shou_tong_rd CAMPAIGN_SHOUTONGTISHI "Stage 8-7"
press CopyCardFrame/return
passed 1012
server G2C_EXCITE_LIMIT_CAMPAIGN {"campaignIndex": 2, "campaignRemainTime": 2}
wait 3
press MainMenuFrame/campaign_btn
wait 0.3
hidden CopyCardFrame/excite_tips
# when it runs out before the player's eyes, the next one takes its place
time 604810
wait 2
text CopyCardFrame/excite_tips CAMPAIGN_EXCITE_TIPS 479:59:44 "Stage 7-1" "Star stone x5, Letter of a new name x1, 200 diamonds"
# a team that comes together over a stage shows how strong it is, and uses no combined skills
press CopyCardFrame/pageWindow2_1_button
wait 1
server G2C_TEAM {"members": [{"id": 1, "name": "Alder"}]}
server G2C_TEAM_COMBAT_QUEUE {"defence": [{"entry": 101, "combateForce": 300}, {"entry": 102, "combateForce": 45}]}
wait 0.3
text CampaignInfoFrame/my_fighting "345"
hidden CampaignInfoFrame/combined_skill_title
press CampaignInfoFrame/return
wait 0.7
# in a team nobody fights alone
press CopyCardFrame/pageWindow2_1_button
tip NO_TEAM_JOIN
# a swipe turns the pages, also one that begins on a stage
swipe 130 400 560 400
wait 0.5
text CopyCardFrame/title "The Hedge Roads"
hidden CopyCardFrame/pre_btn
swipe 426 892 30 892
wait 0.5
text CopyCardFrame/title "The Whispering Wood"
