# The hero walks where the player taps; somebody who knows the way answers a touch.
game
wait 0.5
tap 150 330
shown map/ChatBubbleFrame
text map/ChatBubbleFrame/displayer "Rowan! Your bag, your pets and your lineup are at the lower edge. The star there shows more."
wait 7
hidden map/ChatBubbleFrame
tap 420 640
wait 0.2
