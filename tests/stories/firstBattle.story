# A newcomer finds the way from the map into the first battle.
newcomer
type LoginRoleSpecFrame/name "Wren"
press LoginRoleSpecFrame/create
wait 0.2
press LoginRoleListFrame/enter
wait 0.3
press MainMenuFrame/campaign_btn
wait 6
text CopyCardFrame/title "The Hedge Roads"
grey CopyCardFrame/pageWindow1_2_button
press CopyCardFrame/pageWindow1_1_button
wait 0.5
press CampaignInfoFrame/fight
sent C2G_FIGHT_ENTER_CAMPAIGN {"index": 1001}
wait 0.5
hidden CampaignInfoFrame
hidden CopyCardFrame
