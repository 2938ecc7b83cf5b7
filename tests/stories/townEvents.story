# At noon chests stand all over town, and a meal is on the table; at one o'clock thieves run about. Each gives once.
game
wait 1
# on Wednesday, a moment before noon
time 49595
wait 8
tap 200 540
wait 2.5
tap 200 560
wait 2
tap 255 610
wait 1.2
tap 315 585
tip "Coins x1440"
wait 2.5
tap 460 160
wait 4
tap 100 160
wait 4
tap 338 256
wait 1
tip "Stamina x30"
text speech/ChatBubbleFrame/displayer "Eat while it is hot, Rowan!"
wait 3
open OrdinaryActivityFrame
wait 0.5
text "OrdinaryActivityFrame/Chests from nowhere/badge" ZHENGZAIJINXING
text "OrdinaryActivityFrame/A good meal/introduction" FENGSHENGZHENGCAN_TITLE
press OrdinaryActivityFrame/return
wait 0.5
time 3600
wait 3
tap 330 460
wait 0.3
tip "Coins x2880"
