# What opens later lies before what is open, whatever the layers of both.
hero level 70
game
wait 0.5
# What still closes is no longer in the way, and opens anew.
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/return
wait 0.1
press MainMenuFrame/beibao_btn
wait 0.5
shown ItemBeiBaoFrame
press ItemBeiBaoFrame/return
wait 0.5

press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/formation_btn
wait 0.5
open PayFrame
shown PayFrame
press PayFrame/return
wait 0.5
shown FormationFrame
character "Rowan" "Look here!"
shown CharacterTipsFrame
# nothing is sent twice while the client waits, and two quick taps buy once
press CharacterTipsFrame/return
open PayFrame
# also what has lain beneath
open FormationFrame
shown FormationFrame
open PayFrame
press PayFrame/buy1
sent C2G_PAY
tap 185 315
sent nothing
waiting "One moment"
tap 185 315
sent nothing
