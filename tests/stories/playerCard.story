# A player's card, from a line of the chat: his pets, and what the hero can do with him.
hero level 50
game
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": 900002, "name": "Bryony", "body": 124, "data": "one"}}
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/head
wait 0.6
text PlayerAllInfoFrame/name "Bryony"
press PlayerAllInfoFrame/tabs/menu2
text PlayerAllInfoFrame/petName "Yew Archer"
text PlayerAllInfoFrame/pos "1/6"

# One pet runs away and another comes; until it is there, a second tap changes nothing.
twice PlayerAllInfoFrame/next_btn
text PlayerAllInfoFrame/petName "Yew Archer"
wait 1.2
text PlayerAllInfoFrame/pos "6/6"
press PlayerAllInfoFrame/up_btn
wait 1.2
text PlayerAllInfoFrame/pos "1/6"
press PlayerAllInfoFrame/menu2_page/gear/equip_wuQi
wait 0.2
text ItemHintFrame/level "Needs level:35   Enhanced:37"
tap 320 20
press PlayerAllInfoFrame/equipResonanceBtn
wait 0.5
press PetInfo_EquipResonanceFrame/return
wait 0.5
press PlayerAllInfoFrame/menu2_page/menu1
press PlayerAllInfoFrame/stones/item1
wait 0.2
shown ItemHintFrame
tap 320 20

# The other player's companion, wings and mounts.
press PlayerAllInfoFrame/tabs/menu3
press PlayerAllInfoFrame/menu3_page/resonance
wait 0.5
press FairyInfo_EquipResonanceFrame/return
wait 0.5
press PlayerAllInfoFrame/menu3_page/menu1
press PlayerAllInfoFrame/menu3_page/icon1
wait 0.2
text AwakeSkillHintFrame/kind SKILL_ACTIVE
tap 320 20
press PlayerAllInfoFrame/menu3_page/menu3
shown PlayerAllInfoFrame/lock4
press PlayerAllInfoFrame/tabs/menu4
hidden PlayerAllInfoFrame/totem
press PlayerAllInfoFrame/menu4_page/skills/icon2
wait 0.2
text AwakeSkillHintFrame/kind ""
tap 320 20
press PlayerAllInfoFrame/refine
wait 0.3
press ConfirmFrame/ok
press PlayerAllInfoFrame/tabs/menu5
shown "PlayerAllInfoFrame/menu5_page/summary"
press PlayerAllInfoFrame/menu5_page/resonance
wait 0.5
press RideInfo_EquipResonanceFrame/return
wait 0.5
press PlayerAllInfoFrame/tabs/menu1
press PlayerAllInfoFrame/superTeam_btn_refusal
tip CORPS_NONE_YET
press PlayerAllInfoFrame/addFriend_btn
tip RESULT_FRIEND_ASKED "Bryony"

# Whoever is blocked is heard no more, and her yes comes too late.
press PlayerAllInfoFrame/black_btn
wait 4
text PlayerAllInfoFrame/black_title NO_BLACK
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": 900002, "name": "Bryony", "data": "two"}}
hidden ChatInChannelFrame/two
press PlayerAllInfoFrame/black_btn
wait 0.2
text PlayerAllInfoFrame/black_title ADD_BLACK
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": 900002, "name": "Bryony", "data": "two"}}

# The other player comes into the team, and the card makes room for it.
slow 0.3
press PlayerAllInfoFrame/team_btn
press PlayerAllInfoFrame/team_btn
tip OPERATION_TOO_BUSY_TRY_LATER
slow 0
wait 0.8
shown TeamMemberFrame
hidden PlayerAllInfoFrame

# Whoever has made a group puts others out of it.
press TeamMemberFrame/return
wait 0.5
open FriendsFrame
wait 0.6
press FriendsFrame/haoyou_windowcheckBox2
wait 0.3
press FriendsFrame/chatgroup
press ConfirmFrame/ok
wait 0.5
press CreateChatGroupFrame/row1/chickboxBtn
press CreateChatGroupFrame/surebtn
wait 6
press "FriendsFrame/Group: Rowan's group"
wait 0.5
press FriendChatGroupFrame/btn_chatgroup_list
wait 0.5
text FriendChatGroupListFrame/title CHATGROUP_TEAM 2 10
press FriendChatGroupListFrame/row2
wait 0.5
# what nobody has asked for stays out
server G2C_ROLE_BATTLE_INFO {"id": 900026, "pets": [{"entry": 101}]}
grey PlayerAllInfoFrame/tabs/menu2
press PlayerAllInfoFrame/black_btn
sent C2G_CHAT_GROUP_EXPELEE {"groupid": 3}
wait 0.5
hidden PlayerAllInfoFrame
text FriendChatGroupListFrame/title CHATGROUP_TEAM 1 10

# Somebody who was called otherwise before, and fights in a formation.
press FriendChatGroupListFrame/return
wait 0.5
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": 900023, "name": "Wendel", "data": "three"}}
open ChatInChannelFrame
wait 0.6
press ChatInChannelFrame/three/head
wait 0.6
hidden PlayerAllInfoFrame/old_name
keep PlayerAllInfoFrame/player_old_name
wait 1
shown PlayerAllInfoFrame/old_name
lift
hidden PlayerAllInfoFrame/old_name
press PlayerAllInfoFrame/formation
wait 0.5
press PlayerInfo_FormationFrame/restriction
wait 0.5
press FormationRestrictionFrame/return
wait 0.5
press PlayerInfo_FormationFrame/return
wait 0.5
press PlayerAllInfoFrame/tabs/menu2
press PlayerAllInfoFrame/up_btn
wait 1.2
text PlayerAllInfoFrame/pos "2/6"
# what is told later shows at the next look
server G2C_ROLE_BATTLE_INFO {"id": 900023, "pets": [{"entry": 101}]}
text PlayerAllInfoFrame/pos "2/6"
# a server may say nothing of a spirit's pearls
server G2C_ROLE_FAIRY_INFO {"id": 900023, "fairy": {"entryId": 601, "level": 30}}
press PlayerAllInfoFrame/tabs/menu3
press PlayerAllInfoFrame/menu3_page/menu3
hidden PlayerAllInfoFrame/lock4
# nor who he is
press PlayerAllInfoFrame/return
wait 0.5
slow 1
press ChatInChannelFrame/three/head
server G2C_ROLE_INFO {"player": {"roleId": 900023}}
wait 1.5
text PlayerAllInfoFrame/name "900023"
slow 0
