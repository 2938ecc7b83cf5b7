# Each tap raises the soul by a level, and the dragon by a star, however soon the next one follows.
hero level 60
keeps holyDragon {"dragon": {"hatchFlag": 1, "level": 1}, "souls": [{"soul": "root", "level": 1}]}
item 40771 400
item 40774 400
game
open DragonSoulPropertyFrame
press DragonSoulPropertyFrame/soul1
wait 1
tap 490 740
wait 0.4
tap 490 740
wait 0.4
tap 490 740
wait 0.4
text DragonSoulActivelevelFrame/soulLevel_2 "Lv.4"
# one that follows before the answer has come pays for nothing
slow 0.3
tap 490 740
wait 0.2
tap 490 740
wait 1
text DragonSoulActivelevelFrame/soulLevel_2 "Lv.5"
slow 0
press DragonSoulActivelevelFrame/return
wait 0.5
open HolyDragonFrame
wait 1
tap 490 670
wait 0.4
tap 490 670
wait 0.4
image HolyDragonFrame/star2 xing_Xiao
