# A pet's card shows all that makes it stronger, and leads there: it is fed, its bond grows, and it awakens.
item 40342 20
item 40352 3
game
press MainMenuFrame/pet_btn
wait 0.5
press "SubordinateInfoFrame/Opal Serpent"
press SubordinateInfoFrame/card_btn
wait 0.5
text AbilityInfoFrame/title "Opal Serpent"
text AbilityInfoFrame/xp_text PET_XP 0 304
press AbilityInfoFrame/train_btn
wait 0.5
text ImmolationFrame/gain PET_FEED_XP 60
type ImmolationFrame/count/choose_num "12"
text ImmolationFrame/gain PET_FEED_LEVEL 22
enter
sent C2G_PET_FEED {"entry": 140, "biscuits": 12}
wait 0.5
text ScreenTipsFrame/msg RESULT_PET_LEVEL "Opal Serpent" 22
press ImmolationFrame/close_btn
wait 0.5
text AbilityInfoFrame/level_title "Lv.22"
# the next meal begins with one biscuit again
press AbilityInfoFrame/train_btn
wait 0.5
text ImmolationFrame/gain PET_FEED_XP 60
press ImmolationFrame/close_btn
wait 0.5
# its bond opens a slot for a magic stone
image AbilityInfoFrame/stone2 suo_lock
press AbilityInfoFrame/bond_btn
sent C2G_PET_RAISE {"entry": 140, "what": 1}
wait 0.5
image AbilityInfoFrame/stone2 ""
text AbilityInfoFrame/bond_title PET_BOND 1
# who taps on has not seen that yet
tap 530 490
sent nothing
wait 0.3
hidden FunTipsFrame
# without more fish it leads to where there is some
press AbilityInfoFrame/bond_btn
sent nothing
wait 0.3
shown FunTipsFrame
press FunTipsFrame/close_btn
wait 0.5
press AbilityInfoFrame/awake_btn
wait 0.5
text AbilityInfoFrame/awake_title PET_AWAKENED 1
press AbilityInfoFrame/gear2
wait 0.5
shown ChangeEquipmentFrame
press ChangeEquipmentFrame/return
wait 0.5
press AbilityInfoFrame/skills/icon2
wait 0.3
text AwakeSkillHintFrame/name "Thousand Wishes"
