# A newcomer finds the way from the map into the first battle.
newcomer
type LoginRoleSpecFrame/name "Wren"
press LoginRoleSpecFrame/create
wait 0.2
press LoginRoleListFrame/enter
wait 0.3
shown MainMenuFrame/campaign_btn/btnTips
press MainMenuFrame/campaign_btn
wait 1
# the chapter begins with its gate, then the lock of its first stage breaks
text ArchedDoorFrame/title2 "The Hedge Roads"
wait 2.5
image CopyCardFrame/pageWindow1_1_button puTongGuanKa_hui
wait 1
hidden ArchedDoorFrame
text CopyCardFrame/title "The Hedge Roads"
image CopyCardFrame/pageWindow1_1_button puTongGuanKa
hidden CopyCardFrame/pre_btn
hidden CopyCardFrame/next_btn
# a stage that is still locked
grey CopyCardFrame/pageWindow1_2_button
press CopyCardFrame/pageWindow1_1_button
wait 0.5
text CampaignInfoFrame/consume FIGHT_CAMPAIGN_TILIXIAOHAO 4
press CampaignInfoFrame/fight
sent C2G_FIGHT_ENTER_CAMPAIGN {"index": 1001}
wait 0.5
hidden CampaignInfoFrame
hidden CopyCardFrame
# after the victory the map is there again, and opens the next stage
wait 50
press FightPrizeFrame/return
wait 3
image CopyCardFrame/pageWindow1_2_button puTongGuanKa
grey CopyCardFrame/pageWindow1_3_button
# the hero rises with the second one
press CopyCardFrame/pageWindow1_2_button
wait 0.5
press CampaignInfoFrame/fight
wait 60
tap 320 20
wait 3
text FightPrizeFrame/exp_window_herolevel "2"
