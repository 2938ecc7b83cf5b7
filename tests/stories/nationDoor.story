# "Enter" leads to the nation war, whoever plays host.
game
press SecondMenuButton/more_btn
press SecondMenuFrame/nationWar
wait 1
# the moves of a day are sold so many times
ready NatiomWarActivityFrame/add
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"guozhanBuyPoint\": 12}"}]}
grey NatiomWarActivityFrame/add
press NatiomWarActivityFrame/add
tip GLOBAL_NATION_WAR_CONTENT53 12
press NatiomWarActivityFrame/enter
wait 4
shown NationWarMainFrame/find
# and says by itself to which legion the hero belongs there
open ChatInChannelFrame
server G2C_GUOZHAN_PLAYER {"factionID": 0}
press ChatInChannelFrame/channel3
tip NOT_IN_ANY_FACTIONS
server G2C_GUOZHAN_PLAYER {"factionID": 7}
press ChatInChannelFrame/channel3
shown ChatInChannelFrame/legion_pk
