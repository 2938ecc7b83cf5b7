# The newspaper: a subscription opens its news in every issue.
game
press SecondMenuButton/more_btn
wait 0.3
press SecondMenuFrame/news
wait 0.8
press NewsFrame/subCheck
wait 0.2
text NewsFrame/news/none NEWS_NOT_SUBSCRIBED
press NewsFrame/subCheck
wait 0.2
swipe 300 800 300 300
wait 1
press "NewsFrame/Pet report/subscribe"
question NEWS_TIPS9 30 "Pet report"
press ConfirmFrame/ok
sent C2G_NEWS_PAPER_SUBSCRIBE {"paperIndex": 1, "newsIndex": 10}
wait 0.4
press NewsFrame/subCheck
wait 0.2
shown "NewsFrame/Pet report"
hidden NewsFrame/Arena
press NewsFrame/return
wait 0.5
# tomorrow brings another issue
time 86400
wait 1.5
press SecondMenuFrame/news
wait 0.8
press NewsFrame/menu2
sent C2G_NEWS_PAPER_ALMANAC {"paperIndex": 1}
wait 0.3
# what the realm tells for a while is locked afterwards
server G2C_NEWS_PAPER_INFO {"index": 1, "news": [{"key": 1, "endTime": 5, "lines": [{"words": ["1", "Odette", "9"]}]}]}
wait 0.3
shown NewsFrame/Arena/subscribe
