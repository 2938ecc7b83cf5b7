# Ten sweeps lift a beginner and his pets, and say so.
newcomer
item 40070 60
type LoginRoleSpecFrame/name "Wren"
press LoginRoleSpecFrame/create
wait 0.2
press LoginRoleListFrame/enter
wait 0.3
press MainMenuFrame/campaign_btn
wait 4
press CopyCardFrame/pageWindow1_1_button
wait 0.5
press CampaignInfoFrame/fight
wait 50
press FightPrizeFrame/return
wait 4
press CopyCardFrame/pageWindow1_1_button
wait 0.5
press CampaignInfoFrame/MOP_UP
wait 0.5
press WeapConfirmFrame/tenTimes_btn
wait 0.5
question "Sweeps: 10#br+260 XP, 2400 coins#brFound: Plain Armour x2, Stamina potion x4#brYou have reached Lv.5!#brYour pets have grown:#brBriar Bear Lv.5#brFen Toad Lv.5#brLark Sprite Lv.5#brRiver Otter Lv.5"
# what he has read is celebrated, and not both at once
hidden HeroLevelUpFrame
press ConfirmFrame/ok
wait 0.5
text HeroLevelUpFrame/level "Lv.5"
