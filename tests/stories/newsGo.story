# What has just happened shows for three seconds, though the hero rises meanwhile.
game
server G2C_BOSS_EVENT {"event": 0, "inside": true, "openTime": 1700000000}
server G2C_RESULT {"code": 33108, "arguments": ["Ada Reed"]}
wait 2
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "1"}]}
shown FinalBossTipsFrame
wait 1.5
hidden FinalBossTipsFrame
server G2C_BOSS_EVENT {"event": 0}

during BrokenHistory
wait 0.5
server G2C_RESULT {"code": 16011, "arguments": ["Tilda Rowe"]}
text BrokenHistroyTipsFrame/tip RESULT_CHAOS_AVENGED "Tilda Rowe"
wait 2
server G2C_HERO_INFO {"changed": [{"name": "VIP_level", "value": "0"}]}
wait 1.5
hidden BrokenHistroyTipsFrame
