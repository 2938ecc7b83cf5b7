# Whoever looks on at his legion's elite fight sees at once when a friend has chosen her pets, and when she thinks again.
time 24102400
game
player Anna
game
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/elite
wait 0.8
press LegionBestNumberFrame/add5
wait 0.6
press LegionChooseMemberFrame/Anna/choose
wait 0.6
player Rowan
open LegionBestNumberFrame
wait 0.5
time 600
wait 2
press LegionBestNumberFrame/enter
wait 1
swipe 320 700 320 200
wait 1
hidden LegionVsFrame/Anna/left_ready
player Anna
press LegionBestNumberFrame/enter
wait 1
press LegionVsFrame/prepare
wait 0.8
tap 90 580
tap 200 580
tap 310 580
tap 420 580
tap 530 580
tap 530 690
wait 0.5
press LegionBattleFrame/sure
wait 1
player Rowan
shown LegionVsFrame/Anna/left_ready
player Anna
press LegionVsFrame/prepare
wait 0.8
tap 90 580
wait 1
player Rowan
hidden LegionVsFrame/Anna/left_ready
