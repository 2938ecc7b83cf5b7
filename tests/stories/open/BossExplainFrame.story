game
rules EmbattlePosition
wait 1
