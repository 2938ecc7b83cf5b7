# Today the hero fights for his legion, and has chosen two of his pets for the next battle.
game
open LegionBattleFrame
wait 0.5
server G2C_ELITE_HIMSELF {"pets": [101, 102, 103, 115, 122, 136, 138, 139], "lineup": [115, 101, 0, 0, 0, 0], "used": [136]}
wait 0.5
