# The best alliance at home goes to the war of all servers, until it is beaten.
time 604800
hero faction 10
game
open OrdinaryActivityFrame
press OrdinaryActivityFrame/checkBox2
wait 0.5
swipe 300 760 300 210
wait 1
press "OrdinaryActivityFrame/War of the alliances/go_btn"
wait 1
press UnionWarActivityInfoFrame/global
wait 0.5
press GlobalUnionWarActivityInfoFrame/knockout
tip GLOBAL_UNION_WAR_CONTENT4
press GlobalUnionWarActivityInfoFrame/return
wait 0.5
time 170400
wait 2
press UnionWarActivityInfoFrame/enter
wait 1
press UnionWarActivityFrame/enter
wait 0.6
press EmbattleFrame/sure_btn
wait 2
tap 405 520
wait 2
tip "You took a flag: +5 points!"

# On Saturday the hero goes abroad. There everybody finds what helps.
time 171700
wait 3
press UnionWarActivityFrame/return
wait 0.5
open UnionWarActivityInfoFrame
wait 1
press UnionWarActivityInfoFrame/global
wait 1
press GlobalUnionWarActivityInfoFrame/knockout
wait 5
text GlobalUnionWarActivityFrame/their_name1 "Sunken Hounds"
time 300
wait 2
press GlobalUnionWarActivityFrame/enter
wait 0.6
press EmbattleFrame/sure_btn
wait 2
press GlobalUnionWarMainFrame/items_btn
wait 0.4
press "GlobalUnionWarMainFrame/Iron skin/icon"
tip "Iron skin works now."
text "GlobalUnionWarMainFrame/Iron skin/count" "2"
press GlobalUnionWarMainFrame/items_btn
wait 0.4
press GlobalUnionWarMainFrame/menu_btn
wait 0.4
press GlobalUnionWarMainFrame/flags
wait 0.5
text GlobalUnionWarFlagFrame/row1/flag_count "5"
press GlobalUnionWarFlagFrame/return
wait 0.5
press GlobalUnionWarMainFrame/scores
wait 0.5
text GlobalUnionWarScoreFrame/row1/name "Soren Ash"
press GlobalUnionWarScoreFrame/return
wait 0.5

# The stage ends while the hero looks at a result: the lobby waits behind it.
tap 320 200
wait 6
peace
wait 2
time 880
wait 3
press FightPVPFrame/return
wait 2
shown GlobalUnionWarActivityFrame
time 800
wait 3
press GlobalUnionWarActivityFrame/return
press ConfirmFrame/ok
wait 4
hidden GlobalUnionWarActivityFrame

# The champions are praised once.
time 6000
wait 3
press GlobalUnionWarWinnerFrame/close_btn
wait 0.4
press GlobalUnionWarActivityInfoFrame/return
wait 0.5
shown UnionWarActivityInfoFrame/global/btnTips
press UnionWarActivityInfoFrame/global
wait 0.8
text GlobalUnionWarWinnerFrame/legion1/head1 "Quill Hedgehog"
text GlobalUnionWarWinnerFrame/legion2/head2 "Willow Maid"
ready GlobalUnionWarWinnerFrame/praise
press GlobalUnionWarWinnerFrame/praise
tip "You praise the champions and get 5000 coins."
wait 0.3
grey GlobalUnionWarWinnerFrame/praise
press GlobalUnionWarWinnerFrame/praise
tip "You have praised them already."
press GlobalUnionWarWinnerFrame/close_btn
wait 0.4
press GlobalUnionWarActivityInfoFrame/tree
wait 1
text GlobalUnionWarProFrame/box000_0 "Fernhollow"
text GlobalUnionWarProFrame/box000_1 "Sunspire"
keep GlobalUnionWarProFrame/box000_1_1
wait 1
shown CommonTipsFrame
lift

# Before the next war nothing of the last one is left.
server G2C_UNION_WAR_TREE {"places":[]}
wait 0.3
text GlobalUnionWarProFrame/box000_0 ""
text GlobalUnionWarProFrame/champion_server ""
shown GlobalUnionWarProFrame/none
