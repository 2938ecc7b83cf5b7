# The practice with a robber begins where its player waits for it, and not over what he has gone on to. It
# ends there, too.
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/trial
wait 0.5
press BrokenHistroyFrame/revenge
wait 4
shown RevengeListFrame
press RevengeListFrame/return
wait 0.5
press BrokenHistroyFrame/trial
wait 4.5
shown FightTimeFrame/time
fought
wait 5
press BrokenHistroyFrame/trial
