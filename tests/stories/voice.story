# The player talks in the channels: held, slid up and cancelled, and played again.
game
open ChatInChannelFrame
press ChatInChannelFrame/input_change_btn
keep ChatInChannelFrame/voice_input_btn
tip "This device has no microphone."
lift
hidden VoiceInputFrame
says 3
keep ChatInChannelFrame/voice_input_btn
shown VoiceInputFrame/anim
text VoiceInputFrame/text CHAT_VOICE_TIPS3
slide -150
text VoiceInputFrame/text CHAT_VOICE_TIPS4
lift
hidden VoiceInputFrame
sent nothing
keep ChatInChannelFrame/voice_input_btn
slide -150
slide 100
lift
sent C2G_CHANNEL_VOICE {"channel": 1, "name": "Rowan", "recordSize": 6000, "recordTime": 3}
shown ChatInChannelFrame/chat_area/rd

# A line that arrives meanwhile does not cut the speaker off.
keep ChatInChannelFrame/voice_input_btn
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": 900001, "name": "Alder", "data": "What?"}}
shown VoiceInputFrame
lift
sent C2G_CHANNEL_VOICE {"channel": 1}

# What was meant for a team that has gone is heard by nobody else.
server G2C_TEAM {"members": [{"id": 900001, "name": "Alder"}]}
press ChatInChannelFrame/channel4
keep ChatInChannelFrame/voice_input_btn
server G2C_TEAM {"members": []}
lift
tip CHAT_VOICE_NOBODY
sent nothing

# To other servers he can only write.
press ChatInChannelFrame/channel10
grey ChatInChannelFrame/input_change_btn
press ChatInChannelFrame/input_change_btn
tip NOT_SNED_VOICE
hidden ChatInChannelFrame/voice_input_btn
