# A notice with a link: before stage 10-36 the player is told so.
game
notice "Join the //1;3;sky tower// today"
shown PublicNoticeFrame
wait 12
press PublicNoticeFrame/content
tip OPEN_JUMP_FUND
