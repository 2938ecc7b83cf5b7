# In the temple of light statues go from hand to hand.
game
time 83900
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press OrdinaryActivityFrame/checkBox2
wait 0.5
press "OrdinaryActivityFrame/Temple of light (Lv.35)/go_btn"
wait 1
press ActivityFrame/Enter_btn
wait 1
tip RESULT_TEMPLE_SIGNS
# a letter waits until he is out: there he taps to walk
hidden iconFrame1
wait 3
text LightTempleBottomFrame/small CAMPAIGN_EXCITE_ITEM_NUM 1
press LightTempleBottomFrame/btn
wait 0.5
press LightTempleBottomFrame/row1
wait 0.3
press PlayerMenuFrame/attack
wait 5
press FightTimeFrame/auto_btn
wait 100
press FightPkPrizeFrame/return
wait 4
press LightTempleBottomFrame/leave_btn
press ConfirmFrame/ok
wait 1
shown ActivityFrame
