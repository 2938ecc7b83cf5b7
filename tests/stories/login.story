# A newcomer makes a hero and stands on the map.
newcomer
shown LoginRoleSpecFrame
press LoginRoleSpecFrame/create
tip LOGIN_NAME_CFM1
write "Wr"
press LoginRoleSpecFrame/card3
write "en"
tap 320 100
enter
sent C2G_CREATE_ROLE {"name": "Wren", "model": 2}
wait 0.2
text LoginRoleListFrame/name "Wren"
# the arrow leads to the title, whence Return is enough, also after a touch beside the field
back
wait 0.3
hidden LoginRoleSpecFrame
tap 320 100
enter
wait 0.3
tap 320 100
enter
wait 0.3
shown MainMenuFrame
hidden LoginRoleListFrame
text MainMenuTopHeadFrame/name "Wren"
text MainTopFrame/gold "50"
# what is shut says from when on it opens, and a touch what it is for
text MainMenuFrame/shop_btn/gate LEVEL 10
press MainMenuFrame/shop_btn
tip FEATURE_FROM_LEVEL "The market" 10
tip "Buy what you need for coins and diamonds."
press SecondMenuButton/more_btn
shown SecondMenuFrame
text SecondMenuFrame/legion/gate LEVEL 10
server G2C_HERO_INFO {"changed": [{"name": "level", "value": "10"}]}
hidden SecondMenuFrame/legion/gate
text SecondMenuFrame/relic/gate LEVEL 28
