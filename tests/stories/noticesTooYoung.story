# Nobody is told of an arena that is shut for him.
game
hero level 8
online 310
wait 1
hidden PublicNoticeFrame
hero level 20
online 3600
wait 1
shown PublicNoticeFrame
