# The campaign's map tells which feature opens next, and its stage what it opens.
passed 1049
game
press MainMenuFrame/campaign_btn
wait 4
press CopyCardFrame/next_func_btn
text GuideFuncTipsFrame/tips_rd GUIDE_TIPS_XIAYIGONGNENG "Magic stones" "7-4"
press GuideFuncTipsFrame/sure_btn
hidden GuideFuncTipsFrame
hidden CopyCardFrame/next_func_btn
press CopyCardFrame/pageWindow7_4_funcBtn
shown GuideFuncTipsFrame/func_icon
hidden GuideFuncTipsFrame/sure_btn
back
shown CopyCardFrame
