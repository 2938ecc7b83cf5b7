# In somebody else's team the hero says that he is ready, and his captain leads him to the robbers.
game
open BrokenHistroyFrame
wait 0.5
press BrokenHistroyFrame/map_HDSJ50014
wait 0.5
press BrokenHistroyHintFrame/team
wait 0.5
press TeamFrame/row1/join
wait 1
press TeamMemberFrame/return
wait 0.5
hidden BrokenHistroyHintFrame
press BrokenHistroyFrame/return
question TEAM_STAY_BEHIND
press ConfirmFrame/cancel
server G2C_TEAM_CALL {"activity": 2, "place": {"id": 9999, "kind": 1}}
hidden ConfirmFrame
press TeamMemberFrame/start_btn
wait 4
shown BrokenHistroyLayer/time
press BrokenHistroyMenuFrame/open_btn
wait 0.3
grey BrokenHistroyMenuFrame/lineup_btn
press BrokenHistroyMenuFrame/lineup_btn
tip HUNDUNSHIJIE23
press AutoFireButtonFrame/Auto_btn_refusal
tip CHAOS_CAPTAIN_LEADS
# when his captain has gone elsewhere, the hero fights by himself, or goes offline
server G2C_ROBBER_ALONE {"alone": true}
ready BrokenHistroyMenuFrame/lineup_btn
wait 0.2
press AutoFireButtonFrame/Leave_btn
wait 0.3
press AutoLeavelFrame/calcel
wait 0.3
press AutoFireButtonFrame/Auto_btn
text AutoFireButtonFrame/Auto_btn HUNDUNSHIJIE32
server G2C_ROBBER_ALONE {}
wait 0.2
text AutoFireButtonFrame/Auto_btn HUNDUNSHIJIE33
wait 14
shown FightTimeFrame/time
fought
wait 1
press LeaveButtonFrame/return_btn
wait 8
hidden LeaveButtonFrame
# whoever has come home from there stays behind, and is free
press BrokenHistroyFrame/return
wait 0.5
hidden BrokenHistroyFrame
shown TeamMemberFrame

# Where it costs tokens, the hero is asked first.
server G2C_TEAM_CALL {"activity": 2, "place": {"id": 50015, "kind": 4, "room": 1}}
question CHAOS_FOLLOW "Rust Dunes" "Chaos token" 3
press ConfirmFrame/ok
sent C2G_TEAM_COME {"activity": 2, "place": {"id": 50015, "kind": 4, "room": 1}}

# Nobody is asked any longer once his captain has gone.
server G2C_TEAM_CALL {"activity": 2, "place": {"id": 50015, "kind": 4, "room": 1}}
question CHAOS_FOLLOW "Rust Dunes" "Chaos token" 3
server G2C_TEAM {}
hidden ConfirmFrame
