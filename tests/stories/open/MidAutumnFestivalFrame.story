game
festival midAutumn
wait 1
open MidAutumnFestivalFrame
