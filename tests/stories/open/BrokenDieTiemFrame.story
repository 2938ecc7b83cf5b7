hero saveRecord {"robberPunishTime": 9999999999}
game
open BrokenDieTiemFrame
