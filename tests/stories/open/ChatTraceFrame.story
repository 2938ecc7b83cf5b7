game
open ChatTraceFrame
server G2C_CHANNEL_MSG {"packet": {"channel": 1, "roleId": 900002, "name": "Bryony", "data": "Who comes with me to the old oaks?"}}
server G2C_CHANNEL_MSG {"packet": {"channel": 4, "roleId": 900001, "name": "Alder", "data": "I am on my way."}}
server G2C_CHANNEL_MSG {"packet": {"channel": 10, "serverID": 1, "roleId": 900006, "name": "Falk", "data": "Who buys my \u00032;900006;7;Iron sword\u0003?"}}
