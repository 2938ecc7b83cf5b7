# In the week of the forge a mine yields twice as much, and says so before anybody takes it: 600 an hour become 1200.
hero level 30
game
time 1209600
open RelicFrame
wait 0.5
press RelicFrame/relic_page1/relic_wnd4
wait 0.6
text MyRelicFrame/rate "1200  or  Soul of a wolf 0.5  or  Soul of a serpent 0.5/h"
