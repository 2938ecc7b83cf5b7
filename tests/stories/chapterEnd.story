# What the end of a chapter brings comes one after the other: the next chapter's gate, the reward, the new pet.
passed 1006
newcomer
type LoginRoleSpecFrame/name "Wren"
press LoginRoleSpecFrame/create
wait 0.2
press LoginRoleListFrame/enter
wait 0.3
press MainMenuFrame/campaign_btn
wait 4
press CopyCardFrame/pageWindow1_7_button
wait 0.5
text CampaignInfoFrame/title "Stage 1-7: The Goblin King"
press CampaignInfoFrame/fight
wait 0.5
fought
wait 1
shown ArchedDoorFrame
hidden ActivityLottoPetFrame
wait 4
text ConfirmAwardFrame/title CAMPAIGN_XIANSHITONGGUAN
hidden ActivityLottoPetFrame
grey ConfirmAwardFrame/close_btn
wait 2
press ConfirmAwardFrame/close_btn
wait 0.5
hidden ConfirmAwardFrame
text ActivityLottoPetFrame/petName "Yew Archer"
