game
server G2C_ITEMS {"changed": [{"id": 9, "entry": 3003, "enhance_level": 20, "statue": 1, "store": 4, "equip_owner": 138, "equip_build": {"rebuild_index": 1073, "wordTable": [{"slot": 1, "attribute": 1, "value": 3}, {"slot": 2, "attribute": 3, "value": 5}, {"slot": 3, "attribute": 2, "value": 8}], "rebuild_value": [{"slot": 2, "attribute": 5, "value": 9}, {"slot": 2, "attribute": 1, "value": 2}]}}]}
open EquipReplaceAttributeFrame
