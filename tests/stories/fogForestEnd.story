# The last door of the fog forest. The light shows it, and whoever has gone through it can do so again.
hero level 60
forest 30
game
press SecondMenuButton/more_btn
press SecondMenuFrame/fogForest
wait 0.5
press FogForestMenuFrame/guide
wait 0.2
shown FogForestTopFrame/door3
grey FogForestMenuFrame/guide
press FogForestMenuFrame/guide
tip NO_SKILL_POINTS
tap 580 470
wait 2
tip RESULT_FOREST_END
hidden FogForestTopFrame/door3
press FogForestMenuFrame/shop
wait 0.6
press "FogForestExchangeFrame/Pet biscuit/buy_btn_refusal"
tip FOG_FOREST_EXCHANGE_POINTS_NOT_ENOUGH
