# How long a letter is still kept goes on while he reads his list, over a day and a night.
game
open FriendsFrame
press FriendsFrame/youjian
wait 0.5
text FriendsFrame/youjian_page/row1/days REMAIN_VALID_DAYS 29
time 80000
online 6400
wait 3
text FriendsFrame/youjian_page/row1/days REMAIN_VALID_DAYS 28
