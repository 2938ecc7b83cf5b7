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
wait 6
# a quiz at any hour, and the way of a notice's link to it
type ChatInChannelFrame/input_edit "@fireQuestion"
press ChatInChannelFrame/btn_send
wait 7
type ChatInChannelFrame/input_edit "@link 1;7;quiz"
press ChatInChannelFrame/btn_send
wait 0.5
press ActivityFrame/Enter_btn
wait 1
shown AnswerQuestionFrame
back
press ConfirmFrame/ok
wait 1
press ActivityFrame/return
wait 0.5
type ChatInChannelFrame/input_edit "@playFight 3010"
press ChatInChannelFrame/btn_send
wait 2
shown FightFrame
