# A visit to the world of chaos: the hero robs somebody, is guilty, turns the wheel of boxes and walks out.
item 40002 28
item 40031 1
item 40032 1
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/chaos
wait 0.5
press BrokenHistroyFrame/map_HDSJ50016_refusal
tip PET_HUDONG_TIPS 45
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
hidden BrokenHistroyFrame/return
press BrokenHistroyHintFrame/enter
wait 0.5
press BrokenHistroyActivityListFrame/row1/enter
wait 0.5
press EmbattleFrame/sure_btn
wait 1
hidden BrokenHistroyFrame
hidden MainMenuFrame
shown BrokenHistroyLayer/time

# one "back" too many does not end the paid hour
back
question CHAOS_LEAVE
back
# somebody near
press PlayerListFrame/btn
wait 0.5
press PlayerListFrame/row1
wait 0.3
press PlayerMenuFrame/attack
wait 12
press FightTimeFrame/auto_btn
wait 60
text FightPkPrizeFrame/hero_status HUNDUNSHIJIE43
press FightPkPrizeFrame/return
wait 1
press StateFrame/state_image_1
text StateExplain/title HUNDUNSHIJIE35 "Villain"
text StateExplain/time PLAYER_PK_BUFF_TIME_TIPS 1 0
press StateExplain/close_btn
wait 0.3

# what he has won turns the wheel
press BrokenHistroyToolFrame/tools_btn
wait 0.3
hidden iconFrame1
press BrokenHistroyToolFrame/tools_btn
wait 0.3
shown iconFrame1
press BrokenHistroyMenuFrame/open_btn
wait 0.3
hidden StateFrame
hidden iconFrame1
press BrokenHistroyMenuFrame/Beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu2
wait 0.5
drag "ItemBeiBaoFrame/Fox charm/image" "ItemBeiBaoFrame/Torn page/image"
wait 1
press "ItemBeiBaoFrame/Green debris/use_btn"
wait 0.5
text DebrisExChangeFrame/levels DEBRIS_TIPS2 10 40
text DebrisExChangeFrame/owned2 "0/1000"
press DebrisExChangeFrame/return
wait 0.3
press ItemBeiBaoFrame/return
wait 0.3
press BrokenHistroyMenuFrame/exchange_btn
wait 0.5
press TimeBoxEquipLottoFrame/btn_lotto
wait 3
shown TimeBoxShowTipsFrame/equipimage
press TimeBoxShowTipsFrame/close_btn
wait 0.5
grey TimeBoxEquipLottoFrame/btn_lotto
press TimeBoxEquipLottoFrame/btn_lotto
tip DEBRIS_TIPS6
press TimeBoxEquipLottoFrame/return
wait 0.3
press BrokenHistroyMenuFrame/pack_btn
wait 0.3
shown StateFrame
shown iconFrame1

# a potion, and what lets him fight on while his player is away
press BrokenHistroyLayer/potions
wait 0.5
press BHDoubleUseFrame/sure_btn
wait 1
press BrokenHistroyLayer/potions
wait 0.5
press BHDoubleUseFrame/choice2
hidden BHDoubleUseFrame/tick1
press BHDoubleUseFrame/sure_btn
question CHAOS_POTION_ENDS
back
press BHDoubleUseFrame/close_btn
wait 0.5
press BrokenHistroyMenuFrame/open_btn
wait 0.3
press BrokenHistroyMenuFrame/Beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu2
wait 0.5
drag "ItemBeiBaoFrame/Fox charm/image" "ItemBeiBaoFrame/Torn page/image"
wait 0.5
drag "ItemBeiBaoFrame/Green debris" "ItemBeiBaoFrame/Fox charm"
wait 0.5
press "ItemBeiBaoFrame/Triple potion/use_btn"
question CHAOS_POTION_ENDS
back
press ItemBeiBaoFrame/return
wait 0.3
press BrokenHistroyMenuFrame/pack_btn
wait 0.3
press AutoFireButtonFrame/Leave_btn
wait 0.3
grey AutoLeavelFrame/login
press AutoLeavelFrame/login
tip HUNDUNSHIJIE68
press AutoLeavelFrame/calcel
wait 0.3

# the connection goes, and he is there again
server gone
press ConfirmFrame/ok
wait 0.2
press LoginAuthFrame/play
wait 0.3
press LoginRoleListFrame/enter
wait 0.5
shown BrokenHistroyLayer/time
hidden MiniChatFrame

# the list of players leaves the way out free, also below a notice
notice HOMEPAGE_LAVEL10
wait 0.5
press PlayerListFrame/btn
wait 0.5
shown PlayerListFrame/row1
press LeaveButtonFrame/return_btn
wait 10
shown MainMenuFrame
hidden LoginRoleListFrame
hidden BrokenHistroyLayer
