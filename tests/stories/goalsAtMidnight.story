# Goals of the day that were reached and not claimed come by mail, and so do the chests that all points together open.
time 604800
game
wait 0.5
press iconFrame2
wait 0.6
press FriendsFrame/getEmailBtn
wait 0.6
press FriendsFrame/return
wait 0.6
hidden iconFrame2
fight 1011
fought
fight 1011
fought
fight 1011
fought
wait 1.5
press MainMenuPushFrame2/dayAim_btn
wait 0.5
shown "DailyAimFrame/Win three battles/get_btn"
# midnight passes while he looks at them
online 6600
wait 1
text "DailyAimFrame/Win three battles/progress" SEVEN_DAY_AIM_CONTENT 0 3
press DailyAimFrame/return
wait 0.6
press iconFrame2
wait 0.6
press FriendsFrame/youjian_page/row1
wait 0.4
text MailFrame/context "Here is what you have earned with your goals of the day. Thank you!"
press MailFrame/get_btn
wait 0.5
tip "Coins x10000"
tip "Stamina potion x1"
press FriendsFrame/return
wait 0.6
hidden iconFrame2

# He claims the goal, leaves the chest, and comes back a week later.
fight 1011
fought
fight 1011
fought
fight 1011
fought
wait 1.5
press MainMenuPushFrame2/dayAim_btn
wait 0.5
press "DailyAimFrame/Win three battles/get_btn"
wait 0.3
time 604800
wait 2
press DailyAimFrame/return
wait 0.6
press iconFrame2
wait 0.6
press FriendsFrame/youjian_page/row1
wait 0.4
press MailFrame/get_btn
wait 0.5
tip "Coins x5000"
