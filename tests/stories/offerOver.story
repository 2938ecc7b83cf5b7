# Whoever would buy diamonds for an offer that has ended before his eyes is told so first.
game
open AllActivityFrame
wait 1
press AllActivityFrame/goToBtn
wait 0.4
hidden TagTips1
press PayFrame/return
wait 0.4
time 864000
wait 1
press AllActivityFrame/goToBtn
tip OFFER_ENDED
wait 0.4
shown PayFrame
