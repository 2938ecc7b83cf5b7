game
open NWWorldChampionMainFrame
wait 0.5
press NWWorldChampionMainFrame/in2
wait 0.5
