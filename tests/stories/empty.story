# An empty page sends the mascot in; a thing that arrives sends it away.
game
open ItemBeiBaoFrame
press ItemBeiBaoFrame/menu3
wait 1
hidden ItemBeiBaoFrame/dialogue
server G2C_ITEMS {"all": true}
wait 1.2
shown ItemBeiBaoFrame/dialogue
text ItemBeiBaoFrame/dialogue BEIBAO_HIMI3
server G2C_ITEMS {"changed": [{"id": 5, "entry": 51001, "count": 3}]}
hidden ItemBeiBaoFrame/dialogue
text ItemBeiBaoFrame/row1/shuliang "x3"
