# A battle that comes between leaves the player what he had open, and what he has begun there.
# the name that he has begun to type
game
open ItemBeiBaoFrame
press ItemBeiBaoFrame/menu2
wait 1.5
drag "ItemBeiBaoFrame/Fox charm/image" "ItemBeiBaoFrame/Torn page/image"
wait 1
press "ItemBeiBaoFrame/Letter of a new name/use_btn"
wait 1
type ChangeNameFrame/new_name "Willow"
fight 1013
# a chat group that is made meanwhile is filled afterwards
server G2C_CHAT_GROUP_CREATE {"groupId": 1}
hidden CreateChatGroupFrame
fought
wait 1
text ChangeNameFrame/new_name "Willow"
shown CreateChatGroupFrame
# another player's card
game
open ChampionRankFrame
wait 1
press ChampionRankFrame/row2
wait 1
press PlayerAllInfoFrame/tabs/menu3
fight 1013
fought
wait 1
shown PlayerAllInfoFrame/menu3_page/resonance
# a prize that he has not confirmed
game
award SHOUTONG
wait 1
fight 1013
fought
wait 3
press ConfirmAwardFrame/close_btn
hidden ConfirmAwardFrame
