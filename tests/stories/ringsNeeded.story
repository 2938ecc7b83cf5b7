# Whoever goes for rings is back on the map after it.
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
hidden FriendsFrame
