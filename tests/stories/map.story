# A player who stands in the town shows his card. On another map, the town's menus make room for it, and the hero meets who waits for him there.
game
tap 480 480
wait 0.6
shown PlayerAllInfoFrame
press PlayerAllInfoFrame/tabs/menu2
wait 0.3
shown PlayerAllInfoFrame/petName
# whatever would awaken the pet is there, so its fire burns as high as it can
place PlayerAllInfoFrame/pet_awakeProgressFrame 505 210
back
wait 0.5
server G2C_MAP_ENTER {"mapId": 50014, "x": 640, "y": 1000}
server G2C_MAP_PEOPLE {"people": [{"id": 9, "name": "Alder", "art": 103, "level": 40, "status": 1, "x": 800, "y": 900, "waits": true}, {"id": 10, "name": "Mire Toad", "art": 905, "x": 400, "y": 1000, "percent": 180}]}
wait 0.3
hidden MainMenuFrame
hidden SecondMenuButton
shown MainTopFrame
hidden MiniChatFrame
tap 480 340
wait 2
sent C2G_MAP_MEET {"id": 9}
server G2C_MAP_PEOPLE {"people": [{"id": 9, "name": "Alder", "art": 103, "level": 40, "x": 640, "y": 1300}]}
wait 0.5

# back in the town
server G2C_MAP_ENTER {"mapId": 50001, "x": 640, "y": 1000}
shown MainMenuFrame
shown SecondMenuButton
