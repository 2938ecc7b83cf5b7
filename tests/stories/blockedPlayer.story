# A blocked player is offered nothing: neither a talk nor a place in the team, a flower or words on his board.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/social
wait 0.6
press FriendsFrame/haoyou_windowcheckBox3
wait 0.3
press FriendsFrame/Zora
wait 0.5
press PlayerAllInfoFrame/black_btn
wait 0.5
press PlayerAllInfoFrame/team_btn_refusal
sent nothing
tip RESULT_BLOCKED "Zora"
press PlayerAllInfoFrame/homepage
wait 0.6
press HomePage/send_flower_refusal
sent nothing
tip RESULT_BLOCKED "Zora"
press HomePage/composer_refusal
tip RESULT_BLOCKED "Zora"
press HomePage/return
wait 0.5
press PlayerAllInfoFrame/return
wait 0.5
grey FriendsFrame/Zora/chat_btn
press FriendsFrame/Zora/chat_btn
tip RESULT_BLOCKED "Zora"
hidden FriendChatFrame

# Once she is taken off the list, all is as before.
press FriendsFrame/Zora
wait 0.5
press PlayerAllInfoFrame/black_btn
wait 0.5
hidden PlayerAllInfoFrame/team_btn_refusal
press PlayerAllInfoFrame/team_btn
sent C2G_TEAM_INVITE {"id": 900026}
