# A duel within the legion, from the challenge to the battle and its replay.
game
press MiniChatFrame/chat_btn
wait 0.5
press ChatInChannelFrame/channel3
press ChatInChannelFrame/legion_pk
sent C2G_CHANNEL_FIGHT {}
# nobody takes up his own, and one challenge is enough
wait 0.5
press ChatInChannelFrame/legion_pk
tip RESULT_DUEL_STANDS
grey "ChatInChannelFrame/Who dares to fight me?/legion_chat_btn"
press "ChatInChannelFrame/Who dares to fight me?/legion_chat_btn"
tip LEGION_PK_CONTENT8
wait 4.5
shown LegionPKChatFrame/ready_btn
shown LegionPKChatFrame/fight_list_bg_r_icon_1

# The two talk.
wait 3
text LegionPKChatFrame/row1/text "Good luck! "
press LegionPKChatFrame/display_btn
wait 1
press "ItemSelectFrame/Oak Stag"
hidden ItemSelectFrame
press LegionPKChatFrame/send_btn
sent C2G_CHANNEL_FIGHT_CHAT {}
text LegionPKChatFrame/row2/text "Oak Stag"

# Whoever is ready keeps his lineup.
press LegionPKChatFrame/ready_btn
wait 0.2
press LegionPKChatFrame/fight_list_bg_l/pet1
tip LEGION_PK_CONTENT4
press LegionPKChatFrame/ready_btn
wait 0.2
press LegionPKChatFrame/fight_list_bg_l/pet1
wait 0.5
press EmbattleFrame/sure_btn
wait 5
press LegionPKChatFrame/ready_btn
wait 1
shown LegionPKChatFrame/can_not_click_tips
wait 6
hidden LegionPKChatFrame
shown FightFrame/card1
wait 120
press FightPkPrizeFrame/return
wait 3
wait 0.5
tap 490 652
sent C2G_FIGHT_CHAMPION_VIEDO {}
wait 3
hidden ChatInChannelFrame
shown FightTimeFrame/time
