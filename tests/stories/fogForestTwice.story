# Who taps a guardian twice on a slow line fights him once, and does not find him again after the victory.
hero level 60
game
press SecondMenuButton/more_btn
press SecondMenuFrame/fogForest
wait 0.8
slow 0.3
tap 320 540
wait 0.25
tap 320 540
wait 0.45
press PrepareFightFrame/start
wait 4
fought
wait 4
hidden PrepareFightFrame
