# From his own picture the hero gets to his home page, to a new name and, without a new start, to another account.
game
press MainMenuTopHeadFrame
wait 0.5
press ChangeCharacterFrame/homepage
wait 1
text HomePage/title HOMEPAGE_LAVEL5
back
wait 0.5
press ChangeCharacterFrame/rename
wait 0.5
text ChangeNameFrame/new_name CHANGE_NAME_TIPS1 6
type ChangeNameFrame/new_name "Robinetta"
text ChangeNameFrame/new_name "Robine"
type ChangeNameFrame/new_name "Robin"
press ChangeNameFrame/sure_btn
wait 0.5
text ChangeCharacterFrame/name "Robin  Lv.38"
press ChangeCharacterFrame/account
question CHANGE_ACCOUNT_ASK
# who asks him meanwhile is not answered by the next account
server G2C_TEAM_INVITED {"id": 900001, "name": "Alder"}
press ConfirmFrame/ok
wait 1
hidden ConfirmFrame
shown LoginAuthFrame/account
