# Whoever names a champion after the fights have begun hears from the server that it is too late.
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
open UnionWarActivityInfoFrame
wait 1
time 172000
wait 2
press UnionWarActivityInfoFrame/enter
wait 1
press UnionWarActivityFrame/own_open1
wait 1
shown UnionWarMyLegionMemberFrame/row1/choose
online 300
wait 2
press UnionWarMyLegionMemberFrame/row1/choose
tip RESULT_UNION_TOO_LATE
wait 1
hidden UnionWarMyLegionMemberFrame
shown UnionWarActivityFrame/champions
