# Whoever taps twice on "Learn" has learned the formation, and pays for no try to raise it.
hero level 70
game
open FormationFrame
wait 1
tap 530 527
sent C2G_WAR_FORMATION_LEVEL {"formationType": 1}
wait 0.4
tap 530 527
sent nothing
# from now on, one try may follow the other
wait 1
tap 530 527
sent C2G_WAR_FORMATION_LEVEL {"formationType": 1}
wait 0.4
tap 530 527
sent C2G_WAR_FORMATION_LEVEL {"formationType": 1}
