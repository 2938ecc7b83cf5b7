# A notice of a war leads to that one, at home or across servers.
game
notice "//1;16;Fight for your alliance//"
wait 12
press PublicNoticeFrame/content
wait 1
shown GlobalUnionWarActivityInfoFrame
press GlobalUnionWarActivityInfoFrame/return
wait 20
notice "//1;26;Defend your legion//"
wait 12
press PublicNoticeFrame/content
wait 1
shown LegionTroopsFrame
back
wait 20
time 597200
online 1700
wait 42
tap 270 36
wait 1
shown GlobalLegionFrame
