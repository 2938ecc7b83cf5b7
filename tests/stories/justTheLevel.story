# Whoever has just the level that is named comes in.
hero level 25
game
press MainMenuFrame/embattle_btn
wait 0.5
press EmbattleFrame/combined_btn
question COMBINED_TIPS20
player Anna
hero level 35
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/enter
wait 0.5
shown BrokenHistroyActivityListFrame
