game
explain MainTopFrame/gold "Diamonds" "Won in first clears and events. They buy what coins do not."
wait 1
