# The words below a button press it, too.
game
wait 1
tap 134 942
wait 1
shown ItemBeiBaoFrame
