game
award SHOUTONG
