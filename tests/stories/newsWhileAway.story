# What others have done to a hero while he was away is told a sentence a second. All of it can be read later, too.
keeps missed {"news": [{"result": 26518, "arguments": ["The Lanterns"]}, {"result": 30031, "arguments": ["Greta"]}, {"result": 26548, "arguments": ["Alder"]}, {"result": 26528, "arguments": ["Maple"]}, {"result": 10017, "arguments": ["12"]}, {"result": 10036, "arguments": ["Odette Thorn"]}]}
game
wait 1
tip RESULT_CORPS_LOST "The Lanterns"
wait 7
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel2
wait 0.3
text ChatInChannelFrame/row1/rd RESULT_CORPS_LOST "The Lanterns"
text ChatInChannelFrame/row2/rd RESULT_ELITE_DISPLACED "Greta"
text ChatInChannelFrame/row3/rd RESULT_TEACHER_PARTED "Alder"
text ChatInChannelFrame/row4/rd RESULT_MARRY_DIVORCED "Maple"
text ChatInChannelFrame/row5/rd RESULT_HOME_VISITS 12
text ChatInChannelFrame/row6/rd RESULT_FRIEND_REFUSED "Odette Thorn"
