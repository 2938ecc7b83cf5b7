# Two friends lead two legions of one alliance, and each of them names the champion of his own.
pet 112 110
pet 113 110
pet 114 110
pet 116 110
hero faction 12
game
player Anna
pet 112 110
pet 113 110
pet 114 110
pet 116 110
hero faction 13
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
player Rowan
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
time 172000
wait 2
press UnionWarActivityInfoFrame/enter
wait 1
press UnionWarActivityFrame/own_open2
wait 1
press "UnionWarMyLegionMemberFrame/Rowan/choose"
tip RESULT_UNION_NOT_LEADER "Anna"
wait 0.5
press UnionWarActivityFrame/own_open1
wait 1
press "UnionWarMyLegionMemberFrame/Rowan/choose"
wait 0.5
text UnionWarActivityFrame/own_name1 "Rowan"

# who leads none sees that he cannot
player Cleo
hero faction 12
game
open UnionWarActivityInfoFrame
wait 1
press UnionWarActivityInfoFrame/enter
wait 1
grey UnionWarActivityFrame/own_open2
press UnionWarActivityFrame/own_open2
tip UNION_WAR_CONTENT32

player Anna
press UnionWarActivityInfoFrame/enter
wait 1
ready UnionWarActivityFrame/own_open2
press UnionWarActivityFrame/own_open2
wait 1
press "UnionWarMyLegionMemberFrame/Anna/choose"
wait 0.5
text UnionWarActivityFrame/own_name2 "Anna"
