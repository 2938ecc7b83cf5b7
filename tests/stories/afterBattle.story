# What a victory brings is told whole, also to who fights on at once.
passed 1023
game
wait 0.5
press MainMenuFrame/campaign_btn
wait 0.5
fight 1024
wait 90
press FightPrizeFrame/reChallenge
wait 1
hidden FightPrizeFrame
# the prize for a stage passed in time waits for the end of that battle, too
hidden ConfirmAwardFrame
fought
wait 0.5
text ConfirmAwardFrame/title "Cleared in time"
text ConfirmAwardFrame/icon_num "100"
text ConfirmAwardFrame/item1 "Star stone"
wait 6
press ConfirmAwardFrame/close_btn
# another star for a castle shows on the map at once, without leaving its chapter
server G2C_CAMPAIGN_PASSED {"stages": [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008], "stars": [1, 1, 1, 2, 1, 1, 3, 1]}
press CopyCardFrame/return
wait 0.5
press MainMenuFrame/campaign_btn
wait 0.5
press CopyCardFrame/pre_btn
wait 0.5
hidden CopyCardFrame/pageWindow1_4_star3
server G2C_CAMPAIGN_PASSED {"stages": [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008], "stars": [1, 1, 1, 3, 1, 1, 3, 1]}
shown CopyCardFrame/pageWindow1_4_star3

# what it opens is open in the window that comes back after it
hero level 34
hero experience 1260
passed 1012
game
press MainMenuFrame/equip_make_btn
wait 1
grey EquipMakeFrame/btn_parent_7
fight 1013
fought
wait 4
press EquipMakeFrame/btn_parent_7
wait 0.5
shown EquipChangeAttributeFrame

# the star stones of a castle have one place on the result: how many they were follows
passed 1031
game
fight 1032
fought
wait 1
tip "Star stone x2"
