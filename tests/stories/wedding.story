# A friend becomes a partner: the proposal, the wedding, the splendid one that follows, and the divorce.
item 40741 2
game
press SecondMenuButton/more_btn
press SecondMenuFrame/social
wait 0.5
press FriendsFrame/mate
tip MATE_MARRIECOMETIP1
wait 2.5
grey FriendsFrame/marry1
press FriendsFrame/marry1_refusal
tip MATE_MARRIECOMETIP1
press FriendsFrame/haoyou
wait 0.3
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
press FriendsFrame/Zora
wait 0.5
press PlayerAllInfoFrame/team_btn
wait 0.5
back
wait 0.5
open FriendsFrame
wait 0.5
press FriendsFrame/mate
wait 0.3
text FriendsFrame/plate_name1 "Rowan"
text FriendsFrame/plate_name2 "Zora"
grey FriendsFrame/marry2
press FriendsFrame/marry2
tip MATE_MARRIECHOOSESEX4
hidden FunTipsFrame
ready FriendsFrame/marry1
press FriendsFrame/marry1
sent C2G_MARRY_REQUEST_NORMAL_WEDDING {"marryFlag": 1}
wait 4
shown LoadViewFrame
wait 4
hidden LoadViewFrame
text FriendsFrame/mate2 "Zora"
ready FriendsFrame/makeup
press FriendsFrame/makeup
press ConfirmFrame/ok
wait 5
hidden FriendsFrame/makeup
press FriendsFrame/skills
wait 0.5
shown SouMateSkillFrame/row1/done
back
wait 0.5
press FriendsFrame/haoyou
wait 0.3
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
press FriendsFrame/Zora/chat_btn
wait 0.5
type FriendChatFrame/input_edit "Good morning!"
press FriendChatFrame/btn_send
wait 0.3
press FriendChatFrame/return
wait 0.5
press FriendsFrame/haoyou_windowcheckBox1
wait 0.3
text FriendsFrame/Zora/tag MATE_TITLE
press FriendsFrame/mate
wait 0.3
press FriendsFrame/divorce
wait 0.3
press MateDivorceFrame/forced
press ConfirmFrame/cancel
shown MateDivorceFrame
press MateDivorceFrame/lonely
question MATE_PART_SURE
press ConfirmFrame/cancel
press MateDivorceFrame/agreed
question MATE_PART_SURE
press ConfirmFrame/ok
hidden FriendsFrame
# his partner may ask the same, and the question ends with the marriage
server G2C_MARRY_PARTING {"mate": 900026, "name": "Zora"}
question MATE_PART_ASK "Zora"
press ConfirmFrame/cancel
sent C2G_MARRY_PART_ANSWER {"mate": 900026, "agrees": 0}
server G2C_MARRY_PARTING {"mate": 900026, "name": "Zora"}
question MATE_PART_ASK "Zora"
wait 4
hidden ConfirmFrame
open FriendsFrame
wait 0.5
press FriendsFrame/mate
wait 0.3
hidden FriendsFrame/divorce
shown FriendsFrame/marry1

# no hearts fall after a battle that came between
server G2C_MARRY_WEDDING {"mate": "Zora"}
wait 1
shown LoadViewFrame
fight 1001
wait 1
fought
wait 2
hidden LoadViewFrame

# Whoever leads a team that he has joined is there, and says no.
item 40741 2
hero level 45
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/skyTower
wait 0.6
press SkyTowerFrame/team
wait 0.6
press TeamMemberFrame/leave_btn
press TeamMemberFrame/return
wait 0.6
press SkyTowerFrame/team
wait 0.6
press "TeamFrame/Ada Ash/join"
wait 3
press ConfirmFrame/cancel
wait 0.5
open FriendsFrame
wait 0.5
press FriendsFrame/mate
wait 0.5
text FriendsFrame/plate_name2 "Ada Ash"
press FriendsFrame/marry1
wait 4
tip RESULT_MARRY_REFUSED "Ada Ash"
