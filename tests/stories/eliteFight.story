# The legion names its fighters, the hero among them, who chooses his eighteen pets. It is a week in which they win.
time 23587200
hero faction 2
game
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/elite
wait 0.8
press LegionBestNumberFrame/choose
tip LEGION_FGIHT_TEXT10
press LegionBestNumberFrame/add5
sent C2G_FACTION_MEMBER_REFRESH {}
wait 0.6
press LegionChooseMemberFrame/Rowan/choose
wait 0.6
press LegionBestNumberFrame/help5
wait 0.4
text LegionBestNumberFrame/help5 LEGION_FIGHTCONTENT5 1
grey LegionBestNumberFrame/help1
press LegionBestNumberFrame/help1
tip "You have cheered for this fight already."
press LegionBestNumberFrame/choose
wait 0.6
press "LegionChoosePlayerFrame/Oak Stag"
press LegionChoosePlayerFrame/sure_btn
tip LEGION_FGIHT_TEXT11 18
press "LegionChoosePlayerFrame/Oak Stag"
press LegionChoosePlayerFrame/sure_btn
wait 0.5
press LegionBestNumberFrame/apply
tip RESULT_LEGION_COMES
wait 0.3
grey LegionBestNumberFrame/apply
hidden LegionBestNumberFrame/apply_glow
press LegionBestNumberFrame/enter
tip "The fight has not begun yet."

# On Monday it begins. Cheers give him bonuses, spies tell of his opponent, and he chooses who fights first.
time 515800
wait 2
press LegionBestNumberFrame/enter
wait 1
text LegionVsFrame/row1/right_name "Gwen Hale"
press LegionVsFrame/prepare
wait 0.8
grey LegionBattleFrame/formation
ready LegionBattleFrame/combined
server G2C_TEAM {"members": [{"id": 900001, "name": "Alder"}]}
grey LegionBattleFrame/combined
grey LegionBattleFrame/reserves
press LegionBattleFrame/reserves
tip ALTEMATE_TIPS10
server G2C_TEAM {"members": []}
ready LegionBattleFrame/combined
press LegionBattleFrame/buff
wait 0.5
press LegionBuffFrame/buff1
sent nothing
press LegionBuffFrame/chosen1
hidden LegionBuffFrame/chosen1
press LegionBuffFrame/buff1
press LegionBuffFrame/buff1
ready LegionBuffFrame/buff3
press LegionBuffFrame/buff3
grey LegionBuffFrame/buff3
press LegionBuffFrame/buff3
tip LEGION_FIGHTCONTENT24
press LegionBuffFrame/sure_btn
sent C2G_ELITE_BUFFS {"buffs": [1, 1, 3]}
wait 0.5
press LegionBattleFrame/spy
wait 0.5
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "8999"}]}
press LegionSpyEnemyFrame/three
question "Send three spies for 9000 coins?#brNot enough coins"
press ConfirmFrame/cancel
server G2C_HERO_INFO {"changed": [{"name": "store_cash", "value": "250000"}]}
press LegionSpyEnemyFrame/three
question LEGION_FIGHTCONTENT36 9000
press ConfirmFrame/ok
wait 0.5
press LegionSpyEnemyFrame/close_btn
wait 0.5
press "LegionBattleFrame/Honey Badger"
wait 0.3
press LegionBattleFrame/sure
question LEGION_FIGHTCONTENT33
press ConfirmFrame/ok
wait 0.5
time 75
wait 3
press FightTimeFrame/auto_btn
wait 100
shown FightPVPFrame
press FightPVPFrame/return
wait 2
hidden LegionVsFrame/prepare

# Whoever has fought rests.
time 130
wait 2
press LegionVsFrame/prepare
wait 0.8
press "LegionBattleFrame/Honey Badger"
text LegionBattleFrame/power "0"
press LegionBattleFrame/return
wait 0.5

# The rest goes on without him, to the end of the evening, and what he has won buys things.
press LegionVsFrame/return
question LEGION_FIGHTCONTENT25
time 2900
wait 3
hidden LegionVsFrame
hidden ConfirmFrame
press LegionBestNumberFrame/enter
tip RESULT_ELITE_OVER
press LegionBestNumberFrame/shop
wait 0.5
press "LegionScoreFrame/Pet biscuit/buy_btn"
wait 0.5
press NpcItemDealFrame/sure_btn
wait 0.5
press LegionScoreFrame/return
wait 0.5
press LegionBestNumberFrame/return
wait 0.5
press LegionFrame/return
wait 0.5
open FriendsFrame
press FriendsFrame/youjian
wait 0.4
press FriendsFrame/youjian_page/row1
text MailFrame/title "Champions!"
