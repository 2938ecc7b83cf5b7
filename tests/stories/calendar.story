# Whoever looks into the calendar sees what begins, and at midnight a new week.
game
press SecondMenuButton/more_btn
wait 0.6
press SecondMenuFrame/richang
wait 1
press OrdinaryActivityFrame/checkBox2
wait 0.3
# on Wednesday at half past seven
time 76590
wait 1
text OrdinaryActivityFrame/row1/badge JIJIANGKAISHI
wait 12
text OrdinaryActivityFrame/row1/title "The quiz"
text OrdinaryActivityFrame/row1/badge ZHENGZAIJINXING
# on a slow line the rows keep their places when it opens again
slow 1
press OrdinaryActivityFrame/return
wait 0.6
press SecondMenuFrame/richang
wait 0.6
text OrdinaryActivityFrame/row1/badge ZHENGZAIJINXING
slow 0
# on Sunday, a moment before midnight
time 361785
wait 1
wait 14
text OrdinaryActivityFrame/row1/badge JIJIANGKAISHI
# what the server switches off is no longer listed
press OrdinaryActivityFrame/checkBox1
press OrdinaryActivityFrame/checkBox2
wait 0.5
shown "OrdinaryActivityFrame/Palace of riddles"
server G2C_HERO_INFO {"changed": [{"name": "closedFunctions", "value": "[\"runMan\"]"}]}
press OrdinaryActivityFrame/checkBox1
press OrdinaryActivityFrame/checkBox2
wait 0.5
shown "OrdinaryActivityFrame/Elite fight"
hidden "OrdinaryActivityFrame/Palace of riddles"
