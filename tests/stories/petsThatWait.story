# A red dot leads to a pet that can be called by its souls, and then to the free place where it could fight.
passed 1012
item 51001 5
game
wait 1
press MainMenuFrame/embattle_btn
wait 0.5
press "EmbattleFrame/Oak Stag"
press EmbattleFrame/sure_btn
wait 1
hidden MainMenuFrame/embattle_btn/btnTips
shown MainMenuFrame/pet_btn/btnTips
press MainMenuFrame/pet_btn
wait 0.5
shown SubordinateInfoFrame/recruit_btn/btnTips
press SubordinateInfoFrame/recruit_btn
wait 0.5
press "SpaceTimeFrame/Thorn Wolf"
wait 0.5
press "DisplayPetInfoFrame/Soul of a wolf/go"
sent C2G_PET_CALL {"entry": 120}
wait 1
back
wait 1
back
wait 0.5
hidden SubordinateInfoFrame/recruit_btn/btnTips
back
wait 0.5
press MainMenuFrame/embattle_btn
wait 0.5
press "EmbattleFrame/Oak Stag"
press EmbattleFrame/sure_btn
wait 1
shown MainMenuFrame/embattle_btn/btnTips
# nothing happens at a pet more than there is room for
press MainMenuFrame/embattle_btn
wait 0.5
press "EmbattleFrame/Oak Stag"
wait 0.5
press "EmbattleFrame/Honey Badger"
sent nothing
press EmbattleFrame/sure_btn
wait 1
# more souls of a pet that is there call nobody
press MainMenuFrame/beibao_btn
wait 1
press ItemBeiBaoFrame/menu3
press "ItemBeiBaoFrame/Soul of a wolf/bg_label"
press ItemHintFrame/action1
tip PET_SOUL_OWNED "Thorn Wolf"
text DisplayPetInfoFrame/card/level "Lv.1"
