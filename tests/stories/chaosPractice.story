# The practice with a robber begins where its player waits for it, and not over what he has gone on to.
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/trial
wait 0.5
press MainMenuFrame/embattle_btn
wait 4
shown EmbattleFrame
press EmbattleFrame/return
wait 0.5
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/trial
wait 4.5
shown FightTimeFrame/time
