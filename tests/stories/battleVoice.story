# In a battle a short touch on the voice button changes who hears the player.
game
server G2C_TEAM {"members": [{"id": 900001, "name": "Alder"}]}
fight 1013
text VoiceChatInBattleFrame/channel_content SHIJIE
press VoiceChatInBattleFrame/voice_input_btn
text VoiceChatInBattleFrame/channel_content DUIWU
press VoiceChatInBattleFrame/voice_input_btn
text VoiceChatInBattleFrame/channel_content JUNTUAN
says 2
keep VoiceChatInBattleFrame/voice_input_btn
lift
sent C2G_CHANNEL_VOICE {"channel": 3, "recordTime": 2}
press VoiceChatInBattleFrame/voice_input_btn
text VoiceChatInBattleFrame/channel_content SHIJIE
press VoiceChatInBattleFrame/voice_input_btn

# A team that has gone by the next battle is not talked to.
peace
server G2C_TEAM {"members": []}
fight 1013
text VoiceChatInBattleFrame/channel_content SHIJIE
