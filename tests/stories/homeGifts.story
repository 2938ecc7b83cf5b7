# There are pages without number, but so many gifts a day. Each page says how many are left, before he brings a flower.
item 40735 3
keeps homeGifts {"day": 99999, "count": 9}
game
open FriendsFrame
wait 0.5
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
press FriendsFrame/Zora
wait 0.5
press PlayerAllInfoFrame/homepage
wait 0.6
text HomePage/left_today HOMEPAGE_GIFTS_LEFT 1
press HomePage/send_flower
wait 0.3
text HomePage/gifts HOMEPAGE_LAVEL30
text HomePage/left_today HOMEPAGE_NO_GIFTS
press HomePage/return
wait 0.5
press PlayerAllInfoFrame/return
wait 0.5
press FriendsFrame/Falk
wait 0.5
press PlayerAllInfoFrame/homepage
wait 0.6
text HomePage/left_today HOMEPAGE_NO_GIFTS
text HomePage/gifts "x5"
press HomePage/send_flower
wait 0.3
text HomePage/gifts "x5"
