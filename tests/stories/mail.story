# What a letter carries can be taken once. One that carries nothing is gone when it has been read.
hero gold 100
hero store_cash 0
game
open FriendsFrame
press FriendsFrame/youjian
wait 0.4
press FriendsFrame/Welcome!
sent C2G_EMAIL_READ {"id": 1}
wait 0.4
press MailFrame/get_btn
sent C2G_EMAIL_GET_ANNEX {"id": 1}
wait 0.4
hidden MailFrame
text MainTopFrame/gold "120"
text MainTopFrame/store_cash "5000"
press FriendsFrame/Welcome!
sent nothing
grey MailFrame/get_btn
press MailFrame/return
grey FriendsFrame/getEmailBtn
press FriendsFrame/getEmailBtn
sent C2G_EMAIL_ALL
wait 0.4
tip RESULT_OFFER_NOTHING
text MainTopFrame/gold "120"
# five things and a pet: there is room for four
server G2C_EMAIL_LIST {"mails": [{"id": 8, "status": 2, "send_time": 1700000000, "title": 1, "context": "Look!", "item": [{"entry": 1001, "count": 1}, {"entry": 40001, "count": 3}, {"entry": 3004, "count": 1}, {"entry": 61001, "count": 12}, {"entry": 61002, "count": 1}], "pet": [101]}]}
press FriendsFrame/Welcome!
wait 0.4
text MailFrame/name2 "Stamina potion"
shown MailFrame/slot4
press MailFrame/return
server G2C_EMAIL_LIST {"mails": [{"id": 9, "status": 2, "send_time": 0, "title": 1, "context": "Nothing but #lime words."}]}
press FriendsFrame/Welcome!
sent C2G_EMAIL_REMOVE {"mailId": 9}
sent C2G_EMAIL_READ {"id": 9}
press MailFrame/return
# the realm knows nothing of those letters
wait 0.4
shown FriendsFrame/Welcome!
server G2C_EMAIL_LIST {"mails": []}
wait 1.2
text FriendsFrame/empty/dialogue FRAME_EMPTY_TIPS1
press FriendsFrame/getEmailBtn
tip GET_EMAIL_NULL
server G2C_EMAIL_LIST {"mails": [{"id": 10, "status": 2, "title": 1}]}
hidden FriendsFrame/empty
shown FriendsFrame/Welcome!
# one that carries nothing can still be read with all others
press FriendsFrame/getEmailBtn
sent C2G_EMAIL_ALL
wait 0.4
server G2C_EMAIL_LIST {"mails": [{"id": 10, "status": 2, "title": 1}]}
# a lost mine is a tap away
server G2C_EMAIL_LIST {"mails": [{"id": 14, "title": 87, "context": "//1;22;Win it back// today!"}]}
press "FriendsFrame/Your mine was taken"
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
# every contest has words for its letters
server G2C_EMAIL_LIST {"mails": [{"id": 11, "title": 31}, {"id": 12, "title": 32}, {"id": 13, "title": 71}]}
shown "FriendsFrame/Your legion has held!"
shown "FriendsFrame/The defence"
shown "FriendsFrame/The castle siege is won!"
server G2C_EMAIL_LIST {"mails": [{"id": 14, "title": 72}, {"id": 15, "title": 81}]}
shown "FriendsFrame/The castle siege is lost"
shown "FriendsFrame/Your city's share"
