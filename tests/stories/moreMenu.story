# The bar below takes the first tap while the further features are open, and beside both the map closes them.
game
press SecondMenuButton/more_btn
wait 0.5
press SecondMenuFrame/social
wait 0.8
press FriendsFrame/return
wait 0.8
shown SecondMenuFrame
press MainMenuFrame/beibao_btn
wait 0.5
shown ItemBeiBaoFrame
press ItemBeiBaoFrame/return
wait 0.5
tap 8 500
wait 0.5
hidden SecondMenuFrame
