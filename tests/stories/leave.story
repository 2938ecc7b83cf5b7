# The key back closes what is open, the foremost first. Then it asks whether to leave, as the display's button does.
game
press MainMenuFrame/beibao_btn
wait 1
press ItemBeiBaoFrame/menu1
wait 0.5
press "ItemBeiBaoFrame/Sun Sword/bg_label"
shown ItemHintFrame
back
hidden ItemHintFrame
shown ItemBeiBaoFrame
back
wait 0.4
hidden ItemBeiBaoFrame
press SecondMenuButton/more_btn
back
hidden SecondMenuFrame
back
question LEAVE_GAME
back
hidden ConfirmFrame
close
close
press ConfirmFrame/cancel
hidden ConfirmFrame
close
fight 1001
fought
wait 1
hidden ConfirmFrame
# whoever wants to leave is asked at once, whatever he was asked before
ask FIGHT_TUICHUZHANDOU
close
question LEAVE_GAME
press ConfirmFrame/cancel
question FIGHT_TUICHUZHANDOU
close
press ConfirmFrame/ok
left
