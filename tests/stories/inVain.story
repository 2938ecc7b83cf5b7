# Whoever would give something that brings him nothing any more reads so each time, though he wants no question today.
festival singlesDay
passed 1051
hero level 100
keeps fairies {"fairies": [{"id": 601, "entryId": 601, "state": 2, "level": 100, "skillHoldList": [10], "pearlList": [{"level": 2, "value": 97, "words": [1, 6]}, {"level": 2, "value": 40, "words": [1]}, {}, {}]}], "skills": {"holeCount": 5, "fairySkillList": [{"hole": 1, "skillId": 7013}, {"hole": 2, "skillId": 7023}], "fairySkillLevel": [{"skillId": 7011, "level": 3}, {"skillId": 7021, "level": 3}, {"skillId": 7031, "level": 3}, {"skillId": 7041, "level": 3}, {"skillId": 7051, "level": 3}, {"skillId": 7061, "level": 3}, {"skillId": 7071, "level": 3}, {"skillId": 7081, "level": 3}, {"skillId": 7091, "level": 3}, {"skillId": 7101, "level": 3}, {"skillId": 7111, "level": 3}, {"skillId": 7121, "level": 3}]}}
keeps maskForge {"strength": 485}
item 40138 1
item 40325 2
item 40056 1
item 60001 60
item 64104 1
game
wait 1.2
press MainMenuPushFrame1/singles_push_bg
wait 0.5
press LonelyDayFrame/encounter2
wait 0.8
press LonelyDayFrame/answer1
wait 0.8
press LonelyDayFrame/skip
question GUANGGUN_TEXT22 20
press ConfirmFrame/gouXuan
press ConfirmFrame/ok
wait 0.8
press LonelyDayFrame/encounter2
wait 0.8
press LonelyDayFrame/answer1
wait 0.8
press LonelyDayFrame/skip
sent C2G_FESTIVAL_SINGLEDAY_NOWAIT
wait 0.8
press LonelyDayFrame/encounter2
wait 0.8
press LonelyDayFrame/answer1
wait 0.8
press LonelyDayFrame/give
wait 0.3
text LonelyDayChooseFrame/about GUANGGUN_TEXT21
back
server G2C_FESTIVAL_SINGLEDAY {"startTime": 1, "endTime": 9000000000, "rewardList": [1000, 60], "loveList": [{"lady": 123, "points": 990}, {"lady": 128, "points": 10}]}
press LonelyDayFrame/skip
question "Meet somebody at once for 20 diamonds?#brYou have earned all rewards. More love points count only for the ranking."
hidden ConfirmFrame/doNotAskToday
press ConfirmFrame/cancel
press LonelyDayFrame/give
wait 0.3
text LonelyDayChooseFrame/about LOVE_WITHOUT_REWARD

# a spirit that has learned everything, with pearls that shine, and all its slots open
game
press MainMenuFrame/beibao_btn
wait 0.5
press ItemBeiBaoFrame/menu2
wait 1
press "ItemBeiBaoFrame/Spirit chest/use_btn"
wait 0.5
press "ChooseCallPetFrame/Page of spirit lore/pet_image"
text ChooseCallPetFrame/about "Four or more teach your spirit the next level of a skill#brYour spirit has learned all there is. Its skills stay where they are."
press "ChooseCallPetFrame/Pearl dust/pet_image"
text ChooseCallPetFrame/about "Makes your spirit's pearls grow"
press "ChooseCallPetFrame/Spirit knot/pet_image"
press ChooseCallPetFrame/call_btn
question "Take 1 x Spirit knot?#brOpens the last skill slot of your spirit#brThis slot is already open."
press ConfirmFrame/cancel
wait 0.3
back
back
open FairyListFrame
grey FairyListFrame/useAll
press FairyListFrame/promoteBtn
wait 0.5
press FariyPromoteSkillListFrame/lock_btn
wait 0.5
press FairyLockSkillFrame/hole1
press FairyLockSkillFrame/lock_btn
question "Pay 1 x Wax seal? Skills to lock: 1#brYour spirit has learned all there is. Its skills stay where they are."
hidden ConfirmFrame/doNotAskToday
press ConfirmFrame/cancel
press FairyLockSkillFrame/return
wait 0.5
press FariyPromoteSkillListFrame/return
wait 0.5
press FairyListFrame/return
wait 0.5
open FairyPearlFrame
press FairyPearlFrame/one_key_btn
press FairyPearlOneKeyRebuildFrame/sure_btn
question "Wash this pearl until its bonuses are good enough? Each wash costs its stones as well.#brWhat it has is good enough already."
press ConfirmFrame/cancel
press FairyPearlRebuildFrame/return
press FairyPearlFrame/pearl2
press FairyPearlFrame/one_key_btn
press FairyPearlOneKeyRebuildFrame/sure_btn
question PEARL_TEXT44
press ConfirmFrame/cancel
press FairyPearlRebuildFrame/return
press FairyPearlFrame/return

# what wakes the stone came after he had been cut off from the stove
game
server G2C_HERO_INFO {"changed": [{"name": "saveRecord", "value": "{\"magicStoneEffectList\": {\"64003\": 1}}"}]}
open GemStoveFrame
wait 0.6
press GemStoveFrame/setFire
question CONFIRM_TO_USE_UNLOCK_ITEM
press ConfirmFrame/ok
sent C2G_ITEM_USE
wait 0.5
text GemStoveFrame/row1/item_status OWN_GOD_GEM
press GemStoveFrame/return
wait 0.5

# a mask that is sure to come out of the forge takes no water
press MainMenuFrame/equip_make_btn
wait 1
press EquipMakeFrame/btn_parent_15
wait 1
press "EquipChangeAttributeFrame/Aurora Mask/work_btn"
wait 0.5
press MaskRebuildFrame/help/shengshui_checkBox
press MaskRebuildFrame/forge_btn
press ConfirmFrame/ok
sent C2G_ITEM_MASK_FORGE {"waterFlag": 1}
wait 0.5
