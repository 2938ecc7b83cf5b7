# The hero walks where the player taps; somebody who knows the way answers a touch.
game
wait 0.5
tap 150 400
shown map/ChatBubbleFrame
text map/ChatBubbleFrame/displayer "Rowan! What you need is below. The star shows more."
wait 7
hidden map/ChatBubbleFrame
tap 420 640
wait 0.2
