game
open NationWarMainFrame
wait 1
press NationWarMainFrame/page1/cell8_9
wait 0.5
server G2C_GUOZHAN_POINT {"point": {"kind": 2, "a": 9, "b": 8}, "cz_buff": true, "gw_buff": true}
press NationWarPointFrame/cz_buff
wait 0.3
