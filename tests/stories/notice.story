# A notice with a link: before stage 10-36 the player is told so; then it leads there, unless his game does not know the
# place.
passed 1012
game
notice "Drive off the //1;90;pirates in the bay// today"
shown PublicNoticeFrame
# what lies beneath it can be used
press MainTopFrame/gold_bg
wait 0.4
press PayFrame/return
wait 8
press PublicNoticeFrame/content
tip OPEN_JUMP_FUND
server G2C_CAMPAIGN_PASSED {"stages": [1036]}
press PublicNoticeFrame/content
shown MainMenuFrame
wait 24
notice "Join the //1;4;sky tower// today"
wait 8
press PublicNoticeFrame/content
wait 0.4
shown SkyTowerFrame
press SkyTowerFrame/return
wait 24
notice "Go to //1;5;the new pet// now"
wait 8
press PublicNoticeFrame/content
wait 0.4
shown SelectPetToChallengeFrame
press SelectPetToChallengeFrame/return
wait 24
notice "Drive back the //1;9;siege of monsters// today"
wait 8
press PublicNoticeFrame/content
wait 0.4
shown ActivityFrame/Record_btn
