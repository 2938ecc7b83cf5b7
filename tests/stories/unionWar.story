# The war of the alliances: on Thursday two sides take flags on a map.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/alliances
wait 0.8
# nobody has to sign up, and the lobby is shut
grey UnionWarActivityInfoFrame/apply
hidden UnionWarActivityInfoFrame/apply_anim
press UnionWarActivityInfoFrame/apply
tip UNION_WAR_CONTENT36
grey UnionWarActivityInfoFrame/enter
press UnionWarActivityInfoFrame/enter
wait 0.3
tip RESULT_UNION_EARLY

# The lobby shows who meets whom, long before it begins.
time 166800
wait 2
ready UnionWarActivityInfoFrame/enter
press UnionWarActivityInfoFrame/enter
wait 1
text UnionWarActivityFrame/their_name1 "Salt and Thunder"
grey UnionWarActivityFrame/enter
press UnionWarActivityFrame/enter
tip UNION_WAR_CONTENT33
time 3600
wait 2
ready UnionWarActivityFrame/enter
press UnionWarActivityFrame/enter
wait 0.6
press EmbattleFrame/sure_btn
wait 2
text UnionWarMainFrame/title "Field 2: The Broken Bridge"

# A free flag hides something, and what helps rests before it helps again.
tap 405 520
wait 2
tip "You took a flag: +5 points!"
press UnionWarMainFrame/items_btn
wait 0.4
press "UnionWarMainFrame/War cry/icon"
tip "War cry works now."
wait 0.3
shown UnionWarMainFrame/buff
keep "UnionWarMainFrame/Iron skin/icon"
wait 1
shown UnionWarMainFrame/tip
lift
hidden UnionWarMainFrame/tip
swipe 560 700 60 700
wait 0.5
press "UnionWarMainFrame/Second wind/icon"
tip UNION_WAR_CONTENT40
press UnionWarMainFrame/items_btn
wait 0.4

# The guard of a flag fights for it.
tap 190 310
wait 3
fought
wait 3
press UnionWarMainFrame/menu_btn
wait 0.4
press UnionWarMainFrame/flags
wait 0.6
text UnionWarFlagFrame/row2/flag_count "0"
text UnionWarFlagFrame/row2/fight_flag_count "1"
text UnionWarFlagFrame/hint UNION_WAR_FIELDS
press UnionWarFlagFrame/return
wait 0.4
press UnionWarMainFrame/scores
wait 0.6
text UnionWarScoreFrame/own_total "Our points: 270"
press UnionWarScoreFrame/menu2
wait 0.3
shown "UnionWarScoreFrame/Kira Birch"
press UnionWarScoreFrame/return
wait 0.4

# Who leaves comes back to the lobby, and has to wait before he returns.
text UnionWarMainFrame/board/score1 "Points: 260"
text UnionWarMainFrame/board/score2 "Points: 235"
press UnionWarMainFrame/leave_btn
press ConfirmFrame/ok
wait 1
text UnionWarActivityFrame/our_line "Our legions: 2, points: 270"
text UnionWarActivityFrame/their_line "Their legions: 3, points: 245"
grey UnionWarActivityFrame/enter
press UnionWarActivityFrame/enter
tip UNION_WAR_CONTENT39 29
wait 30
ready UnionWarActivityFrame/enter
press UnionWarActivityFrame/own_scores
wait 0.6
press UnionWarMyUnionScoreFrame/menu2
wait 0.3
text UnionWarMyUnionScoreFrame/own_score UNION_WAR_CONTENT23 20
press UnionWarMyUnionScoreFrame/return
wait 0.4

# Then the champions fight, and the letter comes.
time 1600
wait 2
text UnionWarActivityFrame/own_name1 "Basil Locke"
time 1800
wait 2
shown UnionWarActivityFrame/enemy_head1
text UnionWarActivityFrame/champions/time UNION_WAR_CONTENT31
press UnionWarActivityFrame/return
wait 0.5
shown UnionWarActivityInfoFrame
open FriendsFrame
press FriendsFrame/youjian
wait 0.4
press FriendsFrame/youjian_page/row1
text MailFrame/title "Victory!"
