# What the player has typed or chosen lasts over a battle, but for windows that begin anew each time.
# words that he has locked are free again after the way to more of what refining takes
passed 1096
game
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_2
wait 1
server G2C_ITEMS {"all": true, "changed": [{"id": 9, "entry": 3001, "enhance_level": 12, "equip_build": {"wordTable": [{"slot": 1, "attribute": 1, "value": 4}, {"slot": 2, "attribute": 1, "value": 4}]}}, {"id": 10, "entry": 3001, "enhance_level": 11, "equip_build": {"wordTable": [{"slot": 1, "attribute": 1, "value": 4}, {"slot": 2, "attribute": 1, "value": 4}]}}]}
wait 1
press EquipChangeAttributeFrame/row1/work_btn
wait 0.5
press EquipChangeAttributeChoiceFrame/choice1
image EquipChangeAttributeChoiceFrame/choice_sx_bg1 "xiLianTiao_suoDing"
press EquipChangeAttributeChoiceFrame/need_item_wnd1
wait 0.5
press FunTipsFrame/row1/go_btn
wait 1
hidden EquipChangeAttributeChoiceFrame
back
wait 1
image EquipChangeAttributeChoiceFrame/choice_sx_bg1 "xiLianTiao"
# whoever opens another piece on his way is not taken back to that one
press EquipChangeAttributeChoiceFrame/need_item_wnd1
wait 0.5
press FunTipsFrame/row1/go_btn
wait 1
open EquipChangeAttributeFrame
wait 1
press EquipChangeAttributeFrame/row2/work_btn
wait 0.5
back
wait 1
back
wait 1
back
wait 1
shown EquipMakeFrame
hidden EquipChangeAttributeChoiceFrame

# gear that he has ticked, until an item arrives
game
open EquipResolveFrame
wait 1
press "EquipResolveFrame/Dawn Sword/tick"
server G2C_ITEMS {"changed": [{"id": 990001, "entry": 40008, "count": 1}]}
wait 1
grey EquipResolveFrame/split_btn

# the soldiers of an army, but its weapons are chosen anew whenever his pets change
game
open NationWarMainFrame
wait 1
press NationWarMainFrame/page1/cell8_9
wait 0.5
press NationWarPointFrame/fight
wait 0.5
press NationWarChooseStartFrame/row1/btn
wait 0.5
press NationWarStartGoFrame/sure_bg
press NationWarStartGoFrame/fightType_btn4
wait 0.5
press NationWarEmbattaleFrame/soldiers/choose_slider
press NationWarEmbattaleFrame/equips/choose_slider
press "NationWarEmbattaleFrame/row1"
text NationWarEmbattaleFrame/equip_count "From your armoury: 0/1500"
press NationWarEmbattaleFrame/equips/choose_slider
fight 1013
fought
wait 1
text NationWarEmbattaleFrame/soldier_count "From your barracks: 2500/6200"
text NationWarEmbattaleFrame/equip_count "From your armoury: 0/1500"
press NationWarEmbattaleFrame/sure
wait 1
sent C2G_GUOZHAN_FIGHT {"isChange": false}

# a price that the player has typed; the spirit's window is at its first tab again
game
open FairyListFrame
press FairyListFrame/menu2
open AuctionHouseFrame
wait 0.3
press AuctionHouseFrame/menu2
press "AuctionHouseFrame/Star stone/sell_btn"
type AuctionHouseSellFrame/edit "90"
fight 1001
fought
wait 1
text AuctionHouseSellFrame/edit "90"
press AuctionHouseSellFrame/return
wait 0.5
press AuctionHouseFrame/return
wait 0.5
shown FairyListFrame/pane1

# but the lucky boxes begin with their first each time
game
open AppiontLotteryFrame
wait 1
press AppiontLotteryFrame/row3
fight 1001
wait 1
fought
wait 2
text AppiontLotteryFrame/cost APPOINT_LOTTERY_TXT3 6

# and so do the events of a young server
game
open OpenServiceActivityFrame
wait 0.5
press OpenServiceActivityFrame/menu_2
fight 1001
wait 1
fought
wait 2
text OpenServiceActivityFrame/event_title "Higher VIP levels"

# so does for how long something is offered at an auction
game
open DealFrame
press DealFrame/AH_btn
wait 0.5
press AuctionHouseFrame/menu2
wait 0.5
press "AuctionHouseFrame/Star stone/sell_btn"
wait 0.5
press AuctionHouseSellFrame/time2
fight 1001
fought
wait 1
type AuctionHouseSellFrame/edit "75"
press AuctionHouseSellFrame/sure_btn
sent C2G_AUCTION_ON_SHELF {"sellTime": 8}

# nor does the player lose anything as his hero or his VIP rises: what he has ticked or opened, and where a list stands
game
open EquipResolveFrame
wait 1
press "EquipResolveFrame/Dawn Sword/tick"
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "7"}]}
wait 1
ready EquipResolveFrame/split_btn
press EquipResolveFrame/return
wait 0.5
open JipinMakeFrame
press JipinMakeFrame/menu2
wait 1.5
swipe 320 640 320 300
wait 1.5
hidden JipinMakeFrame/row1
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "8"}]}
wait 1.5
hidden JipinMakeFrame/row1
press JipinMakeFrame/return
wait 0.5
open OpenServiceActivityFrame
wait 0.5
press OpenServiceActivityFrame/menu_2
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "9"}]}
text OpenServiceActivityFrame/event_title "Diamonds that grow"
press OpenServiceActivityFrame/return
wait 0.5
open WelfareGetFrame
wait 0.8
press WelfareGetFrame/sign_rich
wait 0.3
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "10"}]}
press WelfareGetFrame/take1
tip REACH_GOLD_CAN_GET 60

# nor the soldiers and weapons that he has chosen in his war base
game
open NationWarMainFrame
wait 1
press NationWarMainFrame/base
wait 0.6
press NationWarMyBuildFrame/slot1
wait 0.5
press NationWarBuildInfoFrame/enter
wait 0.5
press NationWarCallSoldierFrame/count/choose_slider
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "11"}]}
wait 0.5
press NationWarCallSoldierFrame/call
sent C2G_WAR_BASE {"order": {"ask": 7, "num": 1, "count": 4150}}

# and a reward that has come up does not come up once more
game
award SHOUTONG
wait 2.5
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "9"}]}
press ConfirmAwardFrame/close_btn
hidden ConfirmAwardFrame
