# The legion comes to its war by itself, and sees who else does. In this week it will win.
game
time 10886400
wait 1
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/war
wait 0.8
grey ActivityFrame/apply
press ActivityFrame/apply
tip RESULT_LEGION_COMES
wait 0.5
press ActivityFrame/out_mode
wait 0.8
shown "OutModel_LegionRankFrame/Gate of Thorns"
press OutModel_LegionRankFrame/return
wait 0.5

# On Saturday two legions meet. Nobody enters before the battle begins, but everybody can look after his lineup.
time 337600
wait 2
press ActivityFrame/out_mode
wait 1
press LegionWarfareMenuFrame/open_btn
wait 0.3
press LegionWarfareMenuFrame/embattle
wait 0.5
press EmbattleFrame/sure_btn
wait 0.5
text LegionWarfareStartFrame/name2 "Bright Anvil"
grey LegionWarfareStartFrame/enter
press LegionWarfareStartFrame/enter
tip "The battle has not begun yet."
time 300
wait 2
ready LegionWarfareStartFrame/enter
press LegionWarfareStartFrame/enter
wait 2
hidden LegionWarfareStartFrame
tap 300 420
wait 5
tap 330 330
wait 4
press FightTimeFrame/auto_btn
wait 100
text FightPVPFrame/upper_name "Rowan"
press FightPVPFrame/return
wait 3
press LegionWarfareMainFrame/open_btn
wait 0.3
press LegionWarfareMainFrame/score
wait 0.8
shown "OutModel_LegionScroeFrame/list1/[3]Rowan"
press OutModel_LegionScroeFrame/return
wait 0.5

# When the battle is over all go home, and the legion goes on, to the last four and further.
time 1500
wait 3
hidden LegionWarfareMainFrame
shown LegionWarfareStartFrame
open ChampionModel_ResultFrame
grey ChampionModel_ResultFrame/enter
press ChampionModel_ResultFrame/enter
tip LEGION_WARFARE_CONTENT31 "Sun, 20:00-21:00 server time"
time 87000
wait 2
text ChampionModel_ResultFrame/name2 "Amber Lantern"
press ChampionModel_ResultFrame/enter
wait 2
shown LegionWarfareMainFrame

# The champion raises its flag, as soon as the last battle is over. Nobody waits for another one then.
time 3600
wait 1
tip LEGION_WARFARE_OVER
wait 2
hidden LegionWarfareStartFrame
# whoever touches beside it finds the way back by its red dots
tap 20 900
wait 0.3
hidden LegionWarfareChampionFrame
press ChampionModel_ResultFrame/return
wait 0.5
press ActivityFrame/return
wait 0.8
shown LegionFrame/war/btnTips
press LegionFrame/war
wait 0.8
press LegionWarfareChampionFrame/sure_btn
tip "The flag of your legion flies over the town! You get 50 diamonds."

# What each of them has done for it can be read until the next war.
open LegionWarfareScoreFrame
wait 0.8
text LegionWarfareScoreFrame/own "Your points: 3  Your rank: 14"
