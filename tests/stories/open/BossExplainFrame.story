game
rules EmbattlePosition
