game
award SHOUTONG
wait 1
