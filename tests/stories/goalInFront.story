# A goal leads to the market, whose window stays in front while the goals close; what opens there lies before it.
game
press MainMenuPushFrame2/sevenDay_btn
wait 0.5
press NewPlayerAimFrame/menu2
wait 0.3
swipe 300 500 300 100
wait 2
press "NewPlayerAimFrame/Buy three times at the market/fast_btn"
wait 1
shown GoodBuyFrame
press GoodBuyFrame/purses/gold_bg
wait 0.5
shown PayFrame
