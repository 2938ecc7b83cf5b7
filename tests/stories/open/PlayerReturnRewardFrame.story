game
time 777600
wait 1.5
open PlayerReturnRewardFrame
wait 0.5
