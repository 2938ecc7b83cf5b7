game
character "Old Maren" "The mountain road is open again. Take #limewarm clothes#rf and #orangetwo friends#rf with you, and do not stop before the bridge."
wait 1
