# The strongest pet stands first; a touch shows another.
game
press MainMenuFrame/pet_btn
wait 0.5
shown SubordinateInfoFrame/figure
text SubordinateInfoFrame/power PET_POWER 3967
press "SubordinateInfoFrame/Dusk Knight"
server G2C_PETS {"pets": [{"entry": 101, "level": 3, "combateForce": 99}, {"entry": 9999}]}
text SubordinateInfoFrame/name "Ash Fox"
press SubordinateInfoFrame/return
wait 0.4
hidden SubordinateInfoFrame
