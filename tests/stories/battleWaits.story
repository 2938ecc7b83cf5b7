# A battle that the server keeps waiting says so, and goes on with the answer.
passed 1012
game
fight 1013
wait 3
hidden MsgWaitingFrame
slow 4
wait 3.5
shown MsgWaitingFrame
slow 0
wait 9
hidden MsgWaitingFrame
