# Of what the hero cannot use here and now the question says why, and so does the server. Windows that do not open look
# shut. What nobody uses from the bag says that.
item 40031 2
item 40202 2
item 64103 2
item 64301 1
item 90031 1
hero level 45
game
press MainMenuFrame/beibao_btn
wait 1
press ItemBeiBaoFrame/menu2
wait 1
drag "ItemBeiBaoFrame/Fox charm/image" "ItemBeiBaoFrame/Legend powder box/image"
wait 1
ready "ItemBeiBaoFrame/Owl charm/use_btn"
server G2C_PETS {"pets": [{"entry": 101}]}
ready "ItemBeiBaoFrame/Fox charm/use_btn"
grey "ItemBeiBaoFrame/Owl charm/use_btn"
press "ItemBeiBaoFrame/Owl charm/use_btn"
tip BREAK_THROUGH_NO_PET "Hollow Owl"
swipe 300 700 300 500
wait 1
press "ItemBeiBaoFrame/Double potion/use_btn"
question "Do you want to use Double potion?#brThis only works in the world of chaos."
press ConfirmFrame/ok
wait 0.3
tip RESULT_CHAOS_ONLY_THERE
swipe 300 800 300 100
wait 1
swipe 300 800 300 100
wait 1
swipe 300 800 300 100
wait 1
swipe 300 800 300 100
wait 1
press "ItemBeiBaoFrame/War cry/image"
wait 0.5
press ItemHintFrame/action1
press ConfirmFrame/ok
wait 0.3
tip RESULT_UNION_AT_WAR
# one song wakes its stone for all pets: nobody wastes a second one
press "ItemBeiBaoFrame/Song of the Root stone/use_btn"
question ITEM_USE_TIPS "Song of the Root stone"
press ConfirmFrame/ok
wait 0.5
press "ItemBeiBaoFrame/Song of the Root stone/use_btn"
press ConfirmFrame/ok
wait 0.3
tip RESULT_STONE_AWAKE "Root stone"
press "ItemBeiBaoFrame/Raw element/use_btn"
question "Do you want to use Raw element?#brYour hero needs level 80 for this."
press ConfirmFrame/ok
wait 0.3
tip RESULT_ITEM_LEVEL 80
