# Automatic fights in the world of chaos rest while the player does something else there, and go on afterwards.
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/enter
wait 0.5
press BrokenHistroyActivityListFrame/row1/enter
wait 0.5
press EmbattleFrame/sure_btn
wait 1
press AutoFireButtonFrame/Auto_btn
wait 3
fought
wait 1
press BrokenHistroyLayer/potions
wait 15
shown BHDoubleUseFrame
press BHDoubleUseFrame/close_btn
wait 8
shown FightTimeFrame/time
fought
wait 1

# so they do while he looks into his bag, or buys what they cost
press BrokenHistroyMenuFrame/open_btn
wait 0.3
press BrokenHistroyMenuFrame/Beibao_btn
wait 15
shown ItemBeiBaoFrame
press ItemBeiBaoFrame/return
wait 0.3
press BrokenHistroyMenuFrame/pack_btn
tap 300 30
wait 15
shown GlodAndPowerBuyFrame
back
wait 8
shown FightTimeFrame/time
