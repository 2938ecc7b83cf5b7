# Who leads the legion opens its dungeon in the morning. For the others that button is grey, and tells so.
game
time 14400
wait 1
press SecondMenuButton/more_btn
press SecondMenuFrame/legion
wait 0.5
press LegionFrame/pangaea
wait 0.5
grey LegionPangaeaFrame/open
press LegionPangaeaFrame/open
tip PANGAEA_TXT25
server G2C_HERO_INFO {"changed": [{"name": "factionPos", "value": "1"}]}
wait 0.3
ready LegionPangaeaFrame/open
# nor can the leader of a young one, until it has grown
server G2C_FACTION_INFO {"legion": {"id": 1, "level": 1}}
grey LegionPangaeaFrame/open
server G2C_FACTION_INFO {"legion": {"id": 1, "level": 5}}
ready LegionPangaeaFrame/open
