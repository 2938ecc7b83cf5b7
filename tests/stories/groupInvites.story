# An invitation into a group bears a dot until he has seen it, and never again.
keeps privateTalks {"talks": [], "applies": []}
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/social
wait 0.6
press FriendsFrame/haoyou
wait 0.3
shown FriendsFrame/haoyou_windowcheckBox4/btnTips
press FriendsFrame/haoyou_windowcheckBox4
wait 0.3
shown "FriendsFrame/Orrin invites you/agree"
hidden FriendsFrame/haoyou_windowcheckBox4/btnTips
server gone
press ConfirmFrame/ok
wait 0.2
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 0.5
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/social
wait 0.6
press FriendsFrame/haoyou
wait 0.3
hidden FriendsFrame/haoyou_windowcheckBox4/btnTips
press FriendsFrame/haoyou_windowcheckBox4
wait 0.3
shown "FriendsFrame/Orrin invites you/agree"
