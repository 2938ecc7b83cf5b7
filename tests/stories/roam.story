# Somebody touches whatever there is, and nothing breaks.
hero level 70
game
server G2C_CAMPAIGN_PASSED {"stages": [1054, 1096]}
roam 1500 7
roam 1500 8
