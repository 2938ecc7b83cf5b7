# Whoever goes for rings begins at the first page again.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/social
wait 0.5
press FriendsFrame/mate
wait 0.4
press FriendsFrame/rings1
wait 0.4
press FunTipsFrame/Market/go_btn
wait 0.5
hidden FriendsFrame
back
wait 0.6
shown FriendsFrame
hidden FriendsFrame/mate_page/wedding1
