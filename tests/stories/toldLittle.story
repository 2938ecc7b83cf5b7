# Other servers tell less than the practice realm does.
game

# When the battle of the alliances ends: at home that is with the hour.
server G2C_MAP_ENTER {"mapId": 50331, "x": 640, "y": 1000}
server G2C_UNION_WAR {"inside": true, "state": {"stage": 3}}
text UnionWarMainFrame/board/time "46:39"
server G2C_UNION_WAR {}

# That the hero's alliance is out, before how far the war of all servers is.
server G2C_UNION_WAR_OUT {"out": true}
open GlobalUnionWarActivityInfoFrame
wait 0.5
press GlobalUnionWarActivityInfoFrame/return
wait 0.5

# Who rides without a name, when nobody has bet.
open HorseToSigninFrame
wait 0.5
server G2C_RUNRUNRUN_STATE {"state": {"bigState": 2}, "racers": [{"id": 1, "name": "Ulric"}], "stakeMan": "Ulric"}
shown HorseToSigninFrame/row1/mark
server G2C_RUNRUNRUN_STATE {"state": {"bigState": 2}, "racers": [{"id": 1}]}
hidden HorseToSigninFrame/row1/mark
press HorseToSigninFrame/return
press ConfirmFrame/cancel
wait 0.5

# When new statues come, but not when the temple closes.
server G2C_MAP_ENTER {"mapId": 50344, "x": 640, "y": 1000}
server G2C_LIGHT_TEMPLE {"inside": true, "players": 63, "updateTime": 4000000000}
text LightTempleBottomFrame/players "Players:63/50"
shown LightTempleBottomFrame/next
server G2C_LIGHT_TEMPLE {}

# When that battle begins: the calendar has it on Thursdays at half past nine.
open UnionWarActivityFrame
server G2C_UNION_WAR {"state": {"stage": 2}}
text UnionWarActivityFrame/normal/enter/time UNION_WAR_CONTENT15
time 162000
wait 2
server G2C_UNION_WAR {"state": {"stage": 2}}
text UnionWarActivityFrame/normal/enter/time UNION_WAR_CONTENT18 "02:16:33"
