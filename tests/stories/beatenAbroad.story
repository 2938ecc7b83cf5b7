# Whose alliance is beaten abroad does not wait there for a battle without it: he reads so, and is at home.
hero faction 4
game
time 2156500
wait 3
open GlobalUnionWarActivityInfoFrame
wait 1
press GlobalUnionWarActivityInfoFrame/knockout
wait 5
text GlobalUnionWarActivityFrame/our_name1 "Silver Herons"
time 1500
wait 3
time 1800
wait 1
tip RESULT_UNION_BEATEN
hidden GlobalUnionWarActivityFrame
grey GlobalUnionWarActivityInfoFrame/knockout
