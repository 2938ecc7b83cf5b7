# Five monsters march on the town. All heroes fight the one that comes.
hero VIP_level 2
game
time 78600
wait 1.2
press SecondMenuButton/more_btn
press SecondMenuFrame/richang
wait 0.6
press OrdinaryActivityFrame/checkBox2
wait 0.3
press "OrdinaryActivityFrame/Siege of monsters/go_btn"
wait 1
text ActivityFrame/daojishi_agg_rd MONAGGRESS_JINGONGDAOJISHI 1
press ActivityFrame/Image
wait 0.5
text MonAggressIntroFrame/name "The Goblin King"
back
wait 0.5
press ActivityFrame/Record_btn
wait 0.5
press MonAggressRankFrame/return
wait 0.5
press ActivityFrame/Enter_btn
sent C2G_MONSTER_SIEGE_ENTER {}
wait 2
press MonAggressFrame/guwu
wait 0.5
press MonAggressInspireFrame/sure_btn
wait 0.5
back
wait 0.5
press MonAggressFrame/auto_btn
wait 0.5
press MonAggressEntrustFrame/sure_btn
wait 90
fought
wait 3
shown MonAggressFrame/my_rank

# Beside the monster nothing but the road is touched.
tap 480 215
wait 0.3
hidden ConfirmFrame

# Whoever leaves ends the automatic fighting.
press MonAggressFrame/leave_btn
press ConfirmFrame/ok
wait 3
press ActivityFrame/Enter_btn
wait 2
press MonAggressFrame/auto_btn
wait 0.5
text MonAggressEntrustFrame/sure_btn FINAL_BOSS_TIPS16
back
wait 0.5
time 1500
wait 3
hidden MonAggressFrame

# Who has fought best can be seen until the next one.
press ActivityFrame/Record_btn
wait 0.5
shown MonAggressRankFrame/row1
press MonAggressRankFrame/return
wait 0.5
open FriendsFrame
press FriendsFrame/youjian
wait 0.5
press FriendsFrame/youjian_page/row1
text MailFrame/context "The siege is over. You did 43089 damage to the monsters, which is rank 37.#br#brHere is your share."
