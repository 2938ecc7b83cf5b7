# What others say: links open what they show, challenges can be taken up, and a blocked player is not heard.
game
server G2C_BLACK_LIST {"players": [{"roleId": 900006, "roleName": "Falk"}]}
press MiniChatFrame/chat_btn
wait 0.5
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "data": "You cannot hear me", "roleId": 900006, "name": "Falk", "body": 121}}
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "data": "\u00033;900002;124;My pet\u0003", "roleId": 900002, "name": "Bryony", "body": 124}}
wait 0.1
text ChatInChannelFrame/row1/name "Bryony"
press ChatInChannelFrame/row1/rd
sent C2G_CHANNEL_PET_ITEM {"playerId": 900002, "rage": 1, "uId": 124}
wait 0.5
shown PetInfoFrame/card
press PetInfoFrame/close_btn
# an answer that comes late leaves the player where he has gone
slow 0.5
press ChatInChannelFrame/row1/rd
back
wait 0.3
hidden ChatInChannelFrame
press MainMenuFrame/embattle_btn
wait 1.5
hidden PetInfoFrame
slow 0
back
wait 0.5
press MiniChatFrame/chat_btn
wait 0.5
# a pet that she does not have
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "data": "\u00033;900002;101;A fox\u0003", "roleId": 900002, "name": "Bryony", "body": 124}}
wait 0.1
press ChatInChannelFrame/row2/rd
wait 0.2
tip RESULT_CHAT_GONE
# the legion's channel brings what was said before, and duels
text ChatInChannelFrame/unread3 "4"
press ChatInChannelFrame/channel3
hidden ChatInChannelFrame/unread3
press ChatInChannelFrame/legion_pk
wait 0.3
press ChatInChannelFrame/row5/legion_chat_btn
tip LEGION_PK_CONTENT8
server G2C_CHANNEL_MSG {"packet": {"channel": 3, "data": "Who dares?", "roleId": 900001, "name": "Alder", "body": 105, "legionPK": true}}
wait 0.1
press ChatInChannelFrame/row6/legion_chat_btn
sent C2G_CHANNEL_FIGHT_LINK_YES {"playerId": 900001}
# a question of the server
server G2C_ONLINE_QUESTION {"questionIndex": 2}
hidden ChatInChannelFrame/quiz
press ChatInChannelFrame/channel2
shown ChatInChannelFrame/quiz
wait 1
text ChatInChannelFrame/quiz/time "Time left: 00:59"
press ChatInChannelFrame/answer1
sent C2G_CHANNEL_SEND {"channel": 1}
grey ChatInChannelFrame/answer2
# one answer each, also for who looks elsewhere meanwhile
press ChatInChannelFrame/channel1
press ChatInChannelFrame/channel2
grey ChatInChannelFrame/answer2
grey ChatInChannelFrame/answer1
wait 60
hidden ChatInChannelFrame/quiz
