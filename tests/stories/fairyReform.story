# A reform rolls the attributes that are not locked. There is no way out before the player has decided.
hero gold 30
game
open FairyListFrame
press FairyListFrame/remake
wait 0.5
press FairyRemakeFrame/lock1
text FairyRemakeFrame/free/item_count "1/1"
hidden FairyRemakeFrame/cost
press FairyRemakeFrame/lock2
text FairyRemakeFrame/free/item_count "1/2"
shown FairyRemakeFrame/cost
press FairyRemakeFrame/lock3
press FairyRemakeFrame/lock4
tip LOCKTOOMUCH
press FairyRemakeFrame/remake_btn
tip DO_NOT_HAVE_ENOUGH_GOLD
shown PayFrame
wait 0.5
press PayFrame/return
wait 0.5
press FairyRemakeFrame/lock3
press FairyRemakeFrame/remake_btn
sent C2G_FAIRY_REFORM {"fairyEntryId": 601, "lockList": [1, 2]}
hidden FairyRemakeFrame/return
hidden FairyRemakeFrame/remake_btn
text FairyRemakeFrame/row1 "Might+187(max. 304) +187"
grey FairyRemakeFrame/lock1
twice FairyRemakeFrame/sure_btn
wait 0.3
shown FairyRemakeFrame/return
text FairyRemakeFrame/row1 "Might+187(max. 304)"
text FairyRemakeFrame/item/item_count "8/1"
press FairyRemakeFrame/remake_btn
tip DO_NOT_HAVE_ENOUGH_GOLD
wait 0.5
press PayFrame/return
wait 0.5
# a companion that goes leaves nobody before a choice without an answer
press FairyRemakeFrame/lock1
press FairyRemakeFrame/lock2
press FairyRemakeFrame/remake_btn
shown FairyRemakeFrame/sure_btn
server G2C_FAIRIES {}
hidden FairyRemakeFrame
