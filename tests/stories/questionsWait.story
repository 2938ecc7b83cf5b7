# What other players ask waits until after a battle and is never lost, and so does what stands behind it. What a window
# asks ends with it, and not before.
hero level 90
passed 1012
game
developer
neighbour Hazel C2G_CHANNEL_SEND {"channel": 1, "data": "@openfunc all"}
neighbour Hazel C2G_TEAM_INVITE {"id": $hero}
question TEAM_INVITED "Hazel"
server G2C_MARRY_REQUEST {"name": "Alder", "marryType": 1}
ask "Shall we go on?"
fight 1013
wait 1
hidden ConfirmFrame
server G2C_WORLDQUESTION_END {"score": 12, "rank": 3}
hidden ConfirmFrame
wait 6
press FightTimeFrame/quit_btn
question FIGHT_TUICHUZHANDOU
press ConfirmFrame/cancel
hidden ConfirmFrame
fought
question TEAM_INVITED "Hazel"
press ConfirmFrame/cancel
sent C2G_TEAM_ANSWER {"result": 0}
question MATE_MARRIEDRESULT "Alder"
press ConfirmFrame/cancel
question "Shall we go on?"
press ConfirmFrame/cancel
question QUESTION_OVER 12 3
press ConfirmFrame/ok
wait 0.5

# the mask is forged while he is asked whether to try once more
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_15
wait 1
press "EquipChangeAttributeFrame/Aurora Mask/work_btn"
wait 0.5
slow 1
press MaskRebuildFrame/forge_btn
press ConfirmFrame/ok
press MaskRebuildFrame/forge_btn
question MASK_STRONGTH6
time 3600
wait 1.2
question MASK_STRONGTH6
server G2C_ITEM_MASK_FORGE {"result": 1, "newItem": 60006}
wait 1.2
hidden MaskRebuildFrame
hidden ConfirmFrame
