# The strongest hero leads his legion: he names himself a champion, and fights.
pet 112 110
pet 113 110
pet 114 110
pet 116 110
hero faction 12
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/pet1
press EmbattleFrame/pet2
press EmbattleFrame/pet3
swipe 300 780 300 400
wait 0.5
swipe 300 780 300 400
wait 1
press "EmbattleFrame/Pebble Crab"
press "EmbattleFrame/Moss Golem"
press "EmbattleFrame/Lark Sprite"
press "EmbattleFrame/Night Cat"
press EmbattleFrame/sure_btn
wait 0.5
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/alliances
wait 0.8
press UnionWarActivityInfoFrame/apply
tip RESULT_LEGION_COMES
time 172000
wait 2
press UnionWarActivityInfoFrame/enter
wait 1
press UnionWarActivityFrame/own_open1
wait 1
press "UnionWarMyLegionMemberFrame/Rowan/choose"
wait 1
press UnionWarActivityFrame/ready
wait 0.6
# whoever still chooses when the fights begin has lost his own
text EmbattleFrame/time "Time left: 00:04:48"
press EmbattleFrame/sure_btn
wait 1
press UnionWarActivityFrame/cancel
wait 0.3
press UnionWarActivityFrame/ready
wait 0.6
press EmbattleFrame/sure_btn
wait 1
time 280
wait 8
fought
wait 3
time 1500
wait 3
text UnionWarActivityFrame/own_name1 "Rowan"
press UnionWarActivityFrame/scores
wait 0.6
shown UnionWarScoreFrame
