# Magic stones: their rooms are forged, pets bear them, and songs wake those that sleep.
hero level 60
passed 1051
item 60001 60
item 64103 1
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/gem
wait 0.6
hidden GemMenuFrame/updateActived
press GemMenuFrame/GemPack_btn
sent C2G_MAGIC_STONE_INSTRUCT {}
wait 0.8
text "GemUpdateFrame/Fine Green room/level" "Lv.9"
press "GemUpdateFrame/Fine Green room/forge"
wait 0.5
text GemMetallurgyFrame/now "Lv.9"
text GemMetallurgyFrame/rate_text "68%"
press GemMetallurgyFrame/forge_btn
sent C2G_MAGIC_STONE_FORGE {"roomToUpdate": 1100}
# while the activity runs, and in its week, a try succeeds more often
server G2C_MAGIC_STONE_INSTRUCT {"allLevel": [15, 7, 4, 2]}
text GemMetallurgyFrame/rate_text "50%"
server G2C_SERVER_EVENT {"serverEvent": 1}
text GemMetallurgyFrame/rate_text "60%"
server G2C_RECHARGE_ACTIVITIES {"activities": [{"name": "weekActivity", "end": 9000000000, "tiers": [{"falg": "MDJL"}]}]}
server G2C_SERVER_EVENT {"serverEvent": 2}
text GemMetallurgyFrame/rate_text "100%"
# whoever looks for material finds the way back to the room
press GemMetallurgyFrame/row1/strip
wait 0.3
shown FunTipsFrame
hidden GemUpdateFrame
press FunTipsFrame/close_btn
wait 0.5
shown GemMetallurgyFrame
# nothing is above the highest level
server G2C_MAGIC_STONE_INSTRUCT {"allLevel": [20, 7, 4, 2]}
text GemMetallurgyFrame/most "Lv.20"
grey GemMetallurgyFrame/forge_btn
press GemMetallurgyFrame/return
wait 0.5
text "GemUpdateFrame/Royal Green room/level" "Lv.20"
press GemUpdateFrame/return
wait 0.5
server G2C_SERVER_EVENT {"serverEvent": 1}
shown GemMenuFrame/updateActived

# a stone goes into a slot that is open
press GemMenuFrame/GemInlay_btn
wait 1
text GemInlayFrame/pet_name "Marble Lion"
# the closest bonds come first
press GemInlayFrame/up_btn
wait 1.2
text GemInlayFrame/pet_name "Oak Stag"
press "GemInlayFrame/Thorn stone/use"
sent C2G_MAGIC_STONE_ACTIVE {"PetId": 115}
wait 0.3
text "GemInlayFrame/Thorn stone/use" GEN_TIPS28
# each kind is shown from its beginning
swipe 300 800 300 560
wait 0.5
press GemInlayFrame/menu2
press GemInlayFrame/menu1
shown "GemInlayFrame/Heart of the Grove/use"
# one that sleeps has to be woken
press GemInlayFrame/menu2
text "GemInlayFrame/Frost stone/use" WEI_JIE_SUO
press "GemInlayFrame/Frost stone/use_refusal"
wait 0.4
shown FunTipsFrame
press FunTipsFrame/close_btn
wait 0.5
press GemInlayFrame/menu3
grey "GemInlayFrame/Heather stone/use"
press "GemInlayFrame/Heather stone/use"
sent nothing
tip GEN_TIPS35
# the next pet runs in, and further touches wait for it
press GemInlayFrame/up_btn
press GemInlayFrame/up_btn
text GemInlayFrame/position "2/20"
wait 1.2
text GemInlayFrame/position "3/20"
press GemInlayFrame/next_btn
wait 1.2
text GemInlayFrame/position "2/20"
press GemInlayFrame/all_btn
press "GemInlayFrame/grid/Marble Lion"
text GemInlayFrame/pet_name "Marble Lion"
press GemInlayFrame/return
wait 0.5

# the stove smelts what wakes a god stone; another one has to be awake before
press GemMenuFrame/GemStove
wait 0.6
grey GemStoveFrame/setFire
press GemStoveFrame/setFire
tip YOU_SHOULD_UNLOCK_THIS_FIRST "Root stone"
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"magicStoneEffectList\": {\"64003\": 1}}"}]}
ready GemStoveFrame/setFire
press GemStoveFrame/setFire
grey GemStoveFrame/setFire
wait 1.2
sent C2G_MAGIC_STONE_SMELT {"godGemEntry": 64004}
press GemStoveFrame/return
wait 0.5
shown GemMenuFrame/GemStove

# what is said there is true for a stone that he has
press GemMenuFrame/GemStove
wait 0.6
server G2C_ITEMS {"all": true, "changed": [{"id": 1, "entry": 64014, "store": 0, "count": 1}]}
press GemStoveFrame/setFire
tip YOU_SHOULD_UNLOCK_THIS_FIRST "Frost stone"
server G2C_ITEMS {"all": true}
grey GemStoveFrame/setFire
press GemStoveFrame/setFire
tip YOU_SHOULD_UNLOCK_THIS_FIRST "Frost stone"
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"magicStoneEffectList\": {\"64013\": 1}}"}]}
press GemStoveFrame/setFire
tip GOD_GEM_NONE
press GemStoveFrame/return
wait 0.5

# every evening rooms rise more easily, and everybody hears of it
server G2C_SERVER_EVENT {"serverEvent": 2}
hidden GemMenuFrame/updateActived
time 78500
wait 2
shown GemMenuFrame/updateActived
time 3600
wait 2
hidden GemMenuFrame/updateActived
