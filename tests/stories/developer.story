# Developers order by the chat: a battle against anybody, and all features for a beginner.
hero level 5
game
developer
press MiniChatFrame/chat_btn
wait 0.5
type ChatInChannelFrame/input_edit "@openfunc all"
press ChatInChannelFrame/btn_send
wait 0.3
back
wait 0.5
press MainMenuFrame/equip_make_btn
wait 0.5
shown EquipMakeFrame
press EquipMakeFrame/return
wait 0.5
press MiniChatFrame/chat_btn
wait 0.5
type ChatInChannelFrame/input_edit "@playFight 3010"
press ChatInChannelFrame/btn_send
wait 2
shown FightFrame
