# The hero's hour in the world of chaos ends while he looks what its debris is good for.
game
during BrokenHistory
wait 0.5
open DebrisExChangeFrame
wait 0.5
server G2C_ROBBER_UPDATE_MSG {}
server G2C_MAP_ENTER {"mapId": 50001, "x": 300, "y": 500}
wait 0.5
hidden DebrisExChangeFrame
server G2C_ITEMS {"changed": []}
wait 0.2
shown MainMenuFrame

# The server takes over the hero of whoever goes offline, also when he has not waited for its answer.
open AutoLeavelFrame
press AutoLeavelFrame/calcel
server G2C_ROBBER_OFFLINE {}
wait 1
shown LoginAuthFrame
