# Nobody is held before a battle for which he is too tired. The guide goes on as soon as he has rested.
guided
type LoginRoleSpecFrame/name "Wren"
press LoginRoleSpecFrame/create
wait 0.2
hero power 3
press LoginRoleListFrame/enter
wait 2
hidden DramaTipsFrame
press MainMenuFrame/campaign_btn
wait 5
hidden GuideMaskFrame
wait 400
text GuideTipsFrame/content "The first stage waits for you."
