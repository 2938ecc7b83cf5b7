# A whole run through the first door of the trials, alone: what waits on a step is the same all day.
game
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/braveTrials
wait 0.5
text BraveTrialsBeforeFrame/count BRAVETRIALS_TXT11 3
grey BraveTrialsBeforeFrame/alone_btn
press BraveTrialsBeforeFrame/alone_btn
tip BRAVETRIALS_TXT17
# the hero is too young for the third door
press BraveTrialsBeforeFrame/image3
hidden BraveTrialsBeforeFrame/gou3
press BraveTrialsBeforeFrame/banner1
ready BraveTrialsBeforeFrame/alone_btn
press BraveTrialsBeforeFrame/alone_btn
sent C2G_DRAGON_QUEST_SELECT {"index": 1}
wait 0.5
text BraveTrialsMainFrame/row1/step BRAVETRIALS_TXT15 1
hidden BraveTrialsMainFrame/row2
# somebody lets himself be paid; the scene before it takes no touch
press BraveTrialsMainFrame/go
wait 1
hidden BTAnimFrame/bubble
tap 480 600
hidden BTPlrDialogueFrame
wait 1.5
shown BTAnimFrame/bubble
wait 1.5
hidden BTAnimFrame
hidden BraveTrialsMainFrame/go
hidden BraveTrialsMainFrame/go_text
# he taps right on the words that ask for a tap
text BraveTrialsMainFrame/tap BRAVE_TAP
tap 480 738
wait 0.3
press BTPlrDialogueFrame/money_btn
sent C2G_DRAGON_QUEST_EVENT_PLAYER {"index": 1}
wait 0.5
text MainTopFrame/store_cash "245000"
# a monster
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
hidden BraveTrialsMainFrame
fought
wait 0.5
text BraveTrialsMainFrame/row1/step BRAVETRIALS_TXT15 3
text BraveTrialsMainFrame/row1/points BRAVETRIALS_TXT35 10
# a lamp, whose gift can be looked at later
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
shown BTShenDengDialogueFrame/name
press BTShenDengDialogueFrame/sure_btn
wait 0.5
press BraveTrialsMainFrame/buff1
wait 0.5
shown BTShenDengDialogueFrame
press BTShenDengDialogueFrame/sure_btn
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
fought
wait 0.5
# a question can be closed and asked again; its right answer gives points
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press BTNPCDialogueFrame/close_btn
sent nothing
wait 0.5
press BraveTrialsMainFrame/elem_btn
wait 0.5
press "BTNPCDialogueFrame/The warm one"
sent C2G_DRAGON_QUEST_EVENT_QUESTION {"index": 1}
tip BRAVETRIALS_TXT23
wait 0.5
text BraveTrialsMainFrame/row1/points BRAVETRIALS_TXT35 30
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press "BTNPCDialogueFrame/A friend"
wait 0.5
tip BRAVETRIALS_TXT24
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press BTShenDengDialogueFrame/sure_btn
wait 0.5
# another one does not want to be paid, but to be beaten
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press BTPlrDialogueFrame/fight_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
fought
wait 0.5
text BraveTrialsMainFrame/row1/step BRAVETRIALS_TXT15 9
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
fought
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press "BTNPCDialogueFrame/A hole"
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press "BTNPCDialogueFrame/The snail"
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press BTShenDengDialogueFrame/sure_btn
wait 0.5
# a quiet step needs nobody to touch it
press BraveTrialsMainFrame/go
wait 0.5
tip "Here the path is wide, dry and a little boring."
text BraveTrialsMainFrame/row1/step BRAVETRIALS_TXT15 14
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press BTShenDengDialogueFrame/sure_btn
wait 0.5
press BraveTrialsMainFrame/go
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press "BTNPCDialogueFrame/Whoever brings a bone for each"
wait 0.5
press BraveTrialsMainFrame/go
wait 0.5
press BraveTrialsMainFrame/go
wait 0.5
press BraveTrialsMainFrame/go
wait 4
press BraveTrialsMainFrame/elem_btn
wait 0.5
press BTPlrDialogueFrame/money_btn
wait 0.5
# the boss
text BraveTrialsMainFrame/go_text BRAVETRIALS_TXT27
press BraveTrialsMainFrame/go
wait 0.5
text BraveTrialsMainFrame/row1/points BRAVETRIALS_TXT33 3
press BraveTrialsMainFrame/elem_btn
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
fought
wait 0.5
hidden BraveTrialsMainFrame
tip BRAVETRIALS_TXT37
text BraveTrialsBeforeFrame/count BRAVETRIALS_TXT11 2
# what the run has won buys things; twice of one takes most of it
press BraveTrialsBeforeFrame/shop_btn
sent C2G_ITEM_SELL_LIST {"seller": 0, "entryId": 19}
wait 0.5
text BraveTrialsShopFrame/point "180"
swipe 300 780 300 240
wait 1.5
press "BraveTrialsShopFrame/Fox charm/buy_btn"
wait 0.5
press NpcItemDealFrame/next_btn
press NpcItemDealFrame/next_btn
press NpcItemDealFrame/sure_btn
wait 0.5
tip CHAMPION_BUY_ITEM_TIPS 160 "Fox charm"
text BraveTrialsShopFrame/point "20"
text "BraveTrialsShopFrame/Fox charm/limit" "Left today:1"
press "BraveTrialsShopFrame/Fox charm/buy_btn_refusal"
tip JIFENBUZU
# the other limit counts even for the rich
server G2C_DRAGON_QUEST_POINT {"count": 9000}
press "BraveTrialsShopFrame/Fox charm/buy_btn"
wait 0.5
press NpcItemDealFrame/sure_btn
wait 0.5
tip RESULT_SHOP_POOR
