# People on the map tell a short story. A tap leads to the next line, and a battle ends it.
game
server G2C_TASK_TALKS {"talks": [{"npcId": 1, "taskId": 106, "status": 4}]}
press map/npc1/button1
wait 0.2
server G2C_TASK_PAID {"taskId": 106}
wait 0.6
shown FightMovieFrame/top
hidden MainMenuFrame
hidden TaskDialogue
# the new level that the quest has brought is celebrated later: nothing lies across what they say
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "39"}]}
wait 0.5
hidden HeroLevelUpFrame
shown speech/ChatBubbleFrame
tap 300 500
tap 300 500
tap 300 500
# the view goes back to the hero
wait 1.2
text HeroLevelUpFrame/level "Lv.39"
wait 2.5
shown MainMenuFrame
hidden FightMovieFrame
# again
press map/npc1/button1
server G2C_TASK_PAID {"taskId": 106}
wait 0.6
hidden MainMenuFrame
fight 1001
wait 2
shown FightFrame
fought
wait 1
shown MainMenuFrame
hidden FightMovieFrame
