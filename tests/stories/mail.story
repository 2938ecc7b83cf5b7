# What a letter carries can be taken once. One that carries nothing is gone when it has been read.
hero gold 100
hero store_cash 0
game
open FriendsFrame
press FriendsFrame/youjian
wait 0.4
press FriendsFrame/youjian_page/row1
sent C2G_EMAIL_READ {"id": 1}
wait 0.4
press MailFrame/get_btn
sent C2G_EMAIL_GET_ANNEX {"id": 1}
wait 0.4
hidden MailFrame
text MainTopFrame/gold "120"
text MainTopFrame/store_cash "5000"
press FriendsFrame/youjian_page/row1
sent nothing
press MailFrame/get_btn_refusal
tip YILINGQU
press MailFrame/return
grey FriendsFrame/getEmailBtn
press FriendsFrame/getEmailBtn
sent C2G_EMAIL_ALL
wait 0.4
tip RESULT_OFFER_NOTHING
text MainTopFrame/gold "120"
# five things and a pet: there is room for four
server G2C_EMAIL_LIST {"mails": [{"id": 8, "status": 2, "send_time": 1700000000, "title": 1, "context": "Look!", "item": [{"entry": 1001, "count": 1}, {"entry": 40001, "count": 3}, {"entry": 3004, "count": 1}, {"entry": 61001, "count": 12}, {"entry": 61002, "count": 1}], "pet": [101]}]}
press FriendsFrame/youjian_page/row1
wait 0.4
text MailFrame/name2 "Stamina potion"
shown MailFrame/slot4
press MailFrame/return
server G2C_EMAIL_LIST {"mails": [{"id": 9, "status": 2, "send_time": 0, "title": 1, "context": "Nothing but #lime words."}]}
press FriendsFrame/youjian_page/row1
sent C2G_EMAIL_REMOVE {"mailId": 9}
sent C2G_EMAIL_READ {"id": 9}
press MailFrame/return
# the realm knows nothing of those letters
wait 0.4
shown FriendsFrame/youjian_page/row1
server G2C_EMAIL_LIST {"mails": []}
wait 1.2
text FriendsFrame/empty/dialogue FRAME_EMPTY_TIPS1
press FriendsFrame/getEmailBtn
tip GET_EMAIL_NULL
server G2C_EMAIL_LIST {"mails": [{"id": 10, "status": 2, "title": 1}]}
hidden FriendsFrame/empty
shown FriendsFrame/youjian_page/row1
# one that carries nothing can still be read with all others
press FriendsFrame/getEmailBtn
sent C2G_EMAIL_ALL
wait 0.4
server G2C_EMAIL_LIST {"mails": [{"id": 10, "status": 2, "title": 1}]}
# a lost mine is a tap away
server G2C_EMAIL_LIST {"mails": [{"id": 14, "title": 87, "context": "//1;22;Win it back// today!"}]}
press FriendsFrame/youjian_page/row1
wait 0.4
tap 100 105
wait 1
hidden FriendsFrame
shown RelicDefendListFrame
back
wait 0.5
open FriendsFrame
press FriendsFrame/youjian
wait 0.4
# who reads a long letter from its beginning reads on when he rises
server G2C_EMAIL_LIST {"mails": [{"id": 16, "title": 87, "context": "//1;22;Win it back// today!#br2#br3#br4#br5#br6#br7#br8#br9#br10#br11#br12#br13#br14#br15#br16#br17#br18#br19", "item": [{"entry": 40001, "count": 1}]}]}
press FriendsFrame/youjian_page/row1
wait 0.4
swipe 300 120 300 480
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "3"}]}
wait 0.4
tap 100 105
wait 1
hidden FriendsFrame
shown RelicDefendListFrame
back
wait 0.5
open FriendsFrame
press FriendsFrame/youjian
wait 0.4
# the latest comes first, whatever an older one carries
server G2C_EMAIL_LIST {"mails": [{"id": 5, "send_time": 1699990000, "title": 3, "item": [{"entry": 40001, "count": 1}]}, {"id": 6, "send_time": 1700000000, "title": 1}]}
hidden FriendsFrame/row1/badge
shown FriendsFrame/row2/badge
# every contest has words for its letters
server G2C_EMAIL_LIST {"mails": [{"id": 11, "title": 31}]}
press FriendsFrame/youjian_page/row1
text MailFrame/title "Your legion has held!"
wait 0.4
press MailFrame/return
wait 0.4
server G2C_EMAIL_LIST {"mails": [{"id": 12, "title": 32}]}
press FriendsFrame/youjian_page/row1
text MailFrame/title "The defence"
wait 0.4
press MailFrame/return
wait 0.4
server G2C_EMAIL_LIST {"mails": [{"id": 13, "title": 71}]}
press FriendsFrame/youjian_page/row1
text MailFrame/title "The castle siege is won!"
wait 0.4
press MailFrame/return
wait 0.4
server G2C_EMAIL_LIST {"mails": [{"id": 14, "title": 72}]}
press FriendsFrame/youjian_page/row1
text MailFrame/title "The castle siege is lost"
wait 0.4
press MailFrame/return
wait 0.4
server G2C_EMAIL_LIST {"mails": [{"id": 15, "title": 81}]}
press FriendsFrame/youjian_page/row1
text MailFrame/title "Your city's share"
wait 0.4
press MailFrame/return
wait 0.4
