# Whose device sleeps in his first battle of the siege has fought in it, and gets his share.
game
time 78600
wait 1.2
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press OrdinaryActivityFrame/checkBox2
wait 0.3
press "OrdinaryActivityFrame/Siege of monsters/go_btn"
wait 1
press ActivityFrame/Enter_btn
wait 62
tap 240 240
wait 12
time 28800
wait 3
open FriendsFrame
press FriendsFrame/youjian
wait 0.5
press FriendsFrame/youjian_page/row1
wait 0.5
text MailFrame/name1 "Star stone"
