game
rules nation_war_build
wait 1
