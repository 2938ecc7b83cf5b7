# Another player's strength beside the hero's, and their pets side by side.
hero level 50
game
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": 900002, "name": "Bryony", "body": 124, "data": "one"}}
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/head
wait 0.6
press PlayerAllInfoFrame/menu1_page/evaluate_wnd
sent C2G_MAGIC_STONE_INSTRUCT {}
wait 1
text PlayerForceEvaluateFrame/player_name "Bryony"
text PlayerForceEvaluateFrame/radar/own_total "191.8"
text PlayerForceEvaluateFrame/radar/viewed_total "209.5"
press PlayerForceEvaluateFrame/close_btn
wait 0.5

# The pet in view comes first; each side changes alone.
press PlayerAllInfoFrame/tabs/menu2
press PlayerAllInfoFrame/next_btn
wait 1.2
press PlayerAllInfoFrame/menu2_page/evaluate_wnd
wait 1
text PlayerPetForceEvaluateFrame/radar/viewed4 "8.0"
text PlayerPetForceEvaluateFrame/radar/own1 "33.0"
press "PlayerPetForceEvaluateFrame/own_pets/Oak Stag"
text PlayerPetForceEvaluateFrame/radar/own1 "34.0"
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "1"}]}
text PlayerPetForceEvaluateFrame/radar/own1 "34.0"
text PlayerPetForceEvaluateFrame/radar/viewed4 "8.0"
press PlayerPetForceEvaluateFrame/close_btn
wait 0.5
hidden PlayerPetForceEvaluateFrame
shown PlayerAllInfoFrame
