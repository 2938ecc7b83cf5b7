# Ten diamonds are enough for war gems.
hero gold 10
game
open NationWarChangeRMBFrame
wait 0.5
ready NationWarChangeRMBFrame/sure
