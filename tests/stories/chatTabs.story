# Where the hero may speak, and where he reads.
game
open ChatInChannelFrame
# what he shows is written, also when he was about to talk; others see the very piece
press ChatInChannelFrame/input_change_btn
press ChatInChannelFrame/btn_display
wait 1
# what he chooses from stays where it is, though he rises meanwhile
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "9"}]}
shown ItemSelectFrame/row20
press ItemSelectFrame/menu2
wait 1
press "ItemSelectFrame/Dawn Sword"
wait 0.5
hidden ChatInChannelFrame/voice_input_btn
press ChatInChannelFrame/btn_send
wait 0.3
press ChatInChannelFrame/row1/rd
wait 0.3
text ItemHintFrame/level "Needs level:20   Enhanced:36"
back
wait 0.3
# a channel that refuses him leaves him where he reads
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "data": "One", "name": "Alder"}}
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "data": "Two", "name": "Alder"}}
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "data": "Three", "name": "Alder"}}
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "data": "Four", "name": "Alder"}}
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "data": "Five", "name": "Alder"}}
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "data": "Six", "name": "Alder"}}
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "data": "Seven", "name": "Alder"}}
swipe 320 300 320 700
wait 1
press "ChatInChannelFrame/One/head"
tip THE_PLAYER_IS_OFFLINE
press ChatInChannelFrame/channel4
tip NOT_IN_ANY_TEAMS
shown ChatInChannelFrame/One
# a team and a legion that he leaves take their words with them
server G2C_TEAM {"members": [{"id": 900001, "name": "Alder"}]}
press ChatInChannelFrame/channel4
server G2C_CHANNEL_MSG {"packet": {"channel": 4, "data": "We are three", "name": "Alder"}}
wait 0.1
shown "ChatInChannelFrame/We are three"
# and nobody else hears what he was about to say to them
type ChatInChannelFrame/input_edit "Alder is late again"
server G2C_TEAM {"members": []}
wait 0.1
shown ChatInChannelFrame/One
text ChatInChannelFrame/input_edit ""
press ChatInChannelFrame/channel3
server G2C_CHANNEL_RECARD {"channelId": 3, "lines": [{"channel": 3, "data": "Said long ago", "name": "Alder"}]}
wait 0.1
shown "ChatInChannelFrame/Said long ago"
# who watches a duel again needs no name beside its result
server G2C_CHANNEL_MSG {"packet": {"channel": 3, "data": "\u00036;1;77;Watch it\u0003", "legionPKResult": true}}
wait 0.1
press ChatInChannelFrame/row2/rd
sent C2G_FIGHT_CHAMPION_VIEDO {"viedoID": "77", "roleId": "1"}
# whoever has no name is known by his number
server G2C_CHANNEL_MSG {"packet": {"channel": 3, "roleId": 77, "data": "Who am I?"}}
wait 0.1
text "ChatInChannelFrame/Who am I?/name" "77"
server G2C_HERO_INFO {"changed": [{"name": "faction", "value": "0"}]}
wait 0.1
shown ChatInChannelFrame/One
press ChatInChannelFrame/channel3
tip NOT_IN_ANY_FACTIONS
# of other servers he sees no more than the words
press ChatInChannelFrame/channel10
server G2C_CHANNEL_MSG {"packet": {"channel": 10, "data": "\u00032;1;1;A sword\u0003", "roleId": 1, "name": "Far", "serverID": 99}}
wait 0.1
text ChatInChannelFrame/row1/name "[99] Far"
press ChatInChannelFrame/row1/head
tip NOT_VIEW_PLAYER_INFO
press ChatInChannelFrame/row1/rd
tip NOT_VIEW_ITEM_INFO
# a touch that nothing takes closes the window, also between the words and their button
tap 436 700
wait 0.3
hidden ChatInChannelFrame
# a notice leads to what it tells of
open ChatInChannelFrame
press ChatInChannelFrame/channel2
server G2C_CHANNEL_MSG {"packet": {"channel": 2, "data": "\u00031;5;New pets!\u0003"}}
wait 0.1
press ChatInChannelFrame/row1/rd
wait 0.5
hidden ChatInChannelFrame
press SelectPetToChallengeFrame/return
wait 0.5
# what he has not sent waits for him, and so does the microphone
open ChatInChannelFrame
wait 0.5
press ChatInChannelFrame/channel1
type ChatInChannelFrame/input_edit "Who has a stag?"
press ChatInChannelFrame/input_change_btn
press ChatInChannelFrame/return
wait 0.5
open ChatInChannelFrame
wait 0.5
shown ChatInChannelFrame/voice_input_btn
press ChatInChannelFrame/input_change_btn
text ChatInChannelFrame/input_edit "Who has a stag?"
press ChatInChannelFrame/return
wait 0.5
# on a cross-server a war leaves him the legion
server G2C_HERO_INFO {"changed": [{"name": "faction", "value": "1"}]}
abroad warfare
open ChatInChannelFrame
grey ChatInChannelFrame/channel4
press ChatInChannelFrame/channel3
server G2C_CHANNEL_MSG {"packet": {"channel": 3, "data": "Attack!", "name": "Alder"}}
type ChatInChannelFrame/input_edit "Yes"
press ChatInChannelFrame/btn_send
sent C2G_CHANNEL_SEND {"channel": 3}
