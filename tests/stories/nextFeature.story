# The campaign's map tells which feature opens next, and its stage what it opens.
passed 1049
game
press MainMenuFrame/campaign_btn
wait 4
press CopyCardFrame/next_func_btn
text GuideFuncTipsFrame/next_func_tips_rd "Magic stones: clear Stage 7-4, and reach level 40."
press GuideFuncTipsFrame/not_to_show
hidden GuideFuncTipsFrame
hidden CopyCardFrame/next_func_btn
press CopyCardFrame/pageWindow7_4_funcBtn
shown GuideFuncTipsFrame/func_icon
hidden GuideFuncTipsFrame/not_to_show
back
shown CopyCardFrame
