# The power of the lineup is that of today, also where a window stayed open while its pets have become stronger.
game
server G2C_CAMPAIGN_PASSED {"stages": [1001, 1002], "stars": [1, 1]}
press MainMenuFrame/campaign_btn
wait 0.5
press CopyCardFrame/pageWindow1_3_button
wait 0.5
server G2C_PETS {"pets": [{"entry": 101, "level": 70, "combateForce": 4321}]}
text CampaignInfoFrame/my_fighting "4321"
