# A visit: a flower for a gift, an egg, some words; then one's own page, where the visit is returned.
item 40735 1
item 40736 1
game
open FriendsFrame
wait 0.5
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
press FriendsFrame/Zora
wait 0.5
press PlayerAllInfoFrame/homepage
wait 0.6
text HomePage/title HOMEPAGE_LAVEL21 "Zora"
press HomePage/send_flower
sent C2G_SPACE_SEND_FLOWER {"roleid": 900026}
wait 0.3
text HomePage/gifts HOMEPAGE_LAVEL30
press HomePage/send_egg
wait 0.3
text HomePage/eggs "Eggs: 1/500"
press HomePage/send_flower
sent nothing
tip HOMEPAGE_LAVEL19
wait 0.3
press FunTipsFrame/close_btn
wait 0.3
type HomePage/input_edit "What a view!"
press HomePage/btn_send
wait 0.5
shown "HomePage/What a view!"
wait 4
# what was meant for Zora stays with her
type HomePage/input_edit "A rose for you"
press HomePage/return
wait 0.5
press PlayerAllInfoFrame/return
wait 0.5
open MountsFrame
wait 0.5
press MountsFrame/card
wait 0.5
press PlayerAllInfoFrame/homepage
wait 0.6
text HomePage/title HOMEPAGE_LAVEL5
text HomePage/input_edit ""
hidden HomePage/send_flower
shown "HomePage/thank you for this gift: Stamina potion"
press "HomePage/Stamina potion"
wait 0.3
press HomePage/next_btn
text HomePage/number "2/20"
press HomePage/sure_btn
sent C2G_SPACE_PUT_ITEM {"id": 40001, "count": 2}
wait 0.3
# words and notices are taken off the board
hold "HomePage/Falk:/name"
sent C2G_SPACE_DELETE_LEAVE_MESSAGE {}
wait 0.5
hidden "HomePage/Falk:"
# blanks say nothing, and an item or a pet stands on no board
press HomePage/btn_send
tip CHAT_ERROR_NEIRONGBUNENGWEIKONG
hidden HomePage/btn_display
# a message without a kind is somebody's words; his name has room where the hero's own words stood
server G2C_SPACE {"space": {"roleid": $hero}, "messages": [{"str": "I was here", "type": 0, "id": $hero}]}
wait 0.3
server G2C_SPACE {"space": {"roleid": $hero}, "messages": [{"str": "Here I am", "type": 0, "name": "Falk"}]}
wait 0.3
shown "HomePage/Here I am"
place "HomePage/Here I am/bubble" 80 604
# beside a long name words go on in the next row, and end within the board
server G2C_SPACE {"space": {"roleid": $hero}, "messages": [{"str": "Nobody has a nicer home than you do", "name": "WWWWWWWWWW"}, {"str": "True!", "name": "Falk"}]}
wait 0.3
place "HomePage/True!/bubble" 80 674
# a notice covers neither the title nor the way out
wait 0.5
place HomePage/return 552 0
notice HOMEPAGE_LAVEL10
wait 1
place HomePage/return 552 60
press HomePage/return
wait 0.5
hidden HomePage
