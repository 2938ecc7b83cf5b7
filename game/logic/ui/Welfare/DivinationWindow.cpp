/*
 * Runs a game of six cards: the prizes lie open, are turned down and gathered in the middle, dealt
 * out again, and one is chosen by touch. mix() starts the flight to the middle, timer2 leads to
 * onTimerRun2(), which deals the cards and lets the backs be touched, and onChoice() asks the
 * server for the draw. Its news comes back through SetList(), which opens the cards. isMixing and
 * choice carry the state between these steps, and onHide() must stop the flights before the page
 * can begin again.
 */
#include "game/logic/activity/Welfare.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/Welfare/WelfarePage.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RichLabel.h"
#include "game/logic/vip/VipSystem.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"
#include "rules/Welfare.h"

namespace {

// Reads the table once, at first use, and keeps the prizes that lie open before any draw.
struct ChoujiangConfig : Singleton<ChoujiangConfig> {
  std::vector<Prize> prizes;
  ChoujiangConfig() {
    for (const CardPrize& card : tableRows<CardPrize>("Welfare/ChoujiangConfig.csv")) prizes.push_back(card.prize());
  }
};

constexpr int CARDS = 6, IN_LINE = 3;
// The timer outlasts the flight by 200 milliseconds, so the cards have come together before they
// are dealt.
constexpr int FLIGHT = 500, DEAL = 700;  // milliseconds
constexpr Size CARD{180, 216};
// The centre of the grid, as the corner of a card: columns begin at 30, 230 and 430, lines at 4
// and 240, whose mean is 122.
constexpr Point MIDDLE{230, 122};

// Six prizes lie open. The player has them turned and mixed, and touches one.
struct DivinationWindow final : WelfarePage {
  using WelfarePage::WelfarePage;

  void onLoad() override {
    CreateElem({
        area("card", {30, 4, CARD.w, CARD.h}).repeated(CARDS, IN_LINE, {200, 236}),
        panel("face", "tips", {0, 0, CARD.w, CARD.h}).in("card"),
        control<ItemIcon>("icon", {40, 44, 100, 100}).in("card"),
        label("name", "ht_20_cc", {0, 152, CARD.w, 30}).in("card"),
        button("back", "paiDi", {0, 0, CARD.w, CARD.h}, &DivinationWindow::onChoice).in("card"),
        richText("draws", {20, 484, 600, 78}),
        button("start", "anNiu2_default", {200, 566, 240, 80}, &DivinationWindow::onStartZhanbu)
            .says("DIVINATION_HIMI3"),
        richLabel("rules", "ht_18_cc", {20, 656, 600, 32}).says("DIVINATION_HIMI51").colour("navajowhite"),
    });
    elem<RichDisplayer>("draws").setCentred(true, false);
    elem<RichDisplayer>("draws").setRowDistance(10);
    for (int i = 0; i < CARDS; ++i) {
      Control& card = elem("card", i);
      // Taken while the card stands in its place; the way back and the reset in onHide() rest on
      // it.
      const Point home = card.offset();
      cards.push_back({.gather = make<MoveAction>(card, FLIGHT, Way{home, MIDDLE}),
                       .deal = make<MoveAction>(card, FLIGHT, Way{MIDDLE, home}),
                       .turn = make<RotateAction>(card, FLIGHT, 360.f),
                       .home = home});
      auto& icon = elem<ItemIcon>("icon", i);
      icon.onTap({[this, &icon, i](Point at) {
                    // While the cards are being dealt a tap on an icon tells nothing.
                    if (!cards[size_t(i)].deal->isRunning()) showItemHint(icon.entry(), at);
                  },
                  this});
    }
    refreshOn(UPDATE_WELFARE, HERO_INFO_UPDATE);
    whileShown(ZHANGBU_CARD, &DivinationWindow::SetList);
  }
  // The actions were made for controls of this load. Left in the list, they would also keep the
  // places 0 to 5 when onLoad() adds new ones.
  void onUnLoad() override { cards.clear(); }

  void onShow() override {
    isMixing = false;
    ShwoItem(ChoujiangConfig::getInstance().prizes);
  }
  void askServer() override { Send<C2G_DAYLOTTERY_SELECT>(); }  // how many draws the day still has
  bool showWaiting() override { return true; }

  void onHide() override {
    // Stopped first, so the cards are not dealt while the page is hidden. A flight may be cut off
    // half way, hence the places and angles are set by hand below.
    timer2.stop();
    for (int i = 0; i < CARDS; ++i) {
      Card& card = cards[size_t(i)];
      card.gather->stop();
      card.deal->stop();
      card.turn->stop();
      elem("card", i).setPos(card.home.x, card.home.y);
      elem("card", i).setRotation(0);
    }
  }

  void refresh() override {
    elem("start").setEnabled(!isMixing);
    // The reason serves as a yes or no here. A grey button stays enabled, so a touch on it can
    // tell the player why.
    elem("start").setGrey(refusal());
    if (draws() == G2C_DAYLOTTERY::UNKNOWN) return;
    AddRdContent(elem<RichDisplayer>("draws"),
                 "#GANTANHAO" + Localize_cns("DIVINATION_HIMI1") + "#br" + Localize_cns("DIVINATION_HIMI4", draws()),
                 {.defalut_font = "ht_20_cc", .default_color = "ublack"});
  }

  static int draws() { return GetActivity<Welfare>().GetDivination().count; }

  // The first reason that applies wins: no draws left comes before too low a VIP level. Null means
  // that nothing stands in the way.
  static const char* refusal() {
    return draws() == 0                                     ? "DIVINATION_HIMI6"
           : VipSystem::GetVipLevel() < CARD_DRAW_VIP_LEVEL ? "DIVINATION_HIMI5"
                                                            : nullptr;
  }
  void onStartZhanbu() {
    if (const char* why = refusal()) return tip(why);
    if (GetHeroProperty(HERO_DIAMONDS) < CARD_DRAW_PRICE) return askForDiamonds();
    ask(Localize_cns("CONSUME_FANKAIKAPAI"), {&DivinationWindow::mix, this});
  }

  static void askForDiamonds() {
    askToBuyDiamonds(Localize_cns("DO_NOT_HAVE_ENOUGH_GOLD") + "，" + Localize_cns("CHAMPION_TIPS_GO_BUG_DIAMOND"),
                     "QIANWANGCHONGZHI", "BUTTON_CLOSE");
  }

  void mix() {
    // The player answers the question later, when the page may be hidden or the cards already on
    // their way.
    if (!isVisible() || isMixing) return;
    isMixing = true;
    // News of an earlier touch that arrives from now on finds no choice and is dropped by
    // SetList().
    choice.reset();
    refresh();
    turnDown(false);
    for (Card& card : cards) {
      card.gather->run();
      card.turn->run();
    }
    timer2.start(DEAL, {&DivinationWindow::onTimerRun2, this});
  }

  void onTimerRun2() {
    timer2.stop();
    isMixing = false;  // the next news lets him mix them again
    for (Card& card : cards) {
      card.deal->run();
      card.turn->run();
    }
    turnDown(true);
  }

  // The backs may be touched once: a second touch would pay for another draw. Nothing behind them tells of itself.
  void turnDown(bool touchable) {
    for (int i = 0; i < CARDS; ++i) {
      elem<ItemIcon>("icon", i).clear();
      elem("back", i).setVisible(true);
      elem("back", i).setTouches(touchable ? TOUCH_PRESS : TOUCH_NONE);
    }
  }

  void onChoice(const GuiArgs& args) {
    // Carries no card number: which prize is won comes with the news, and the touched place is
    // remembered here.
    Send<C2G_DAYLOTTERY_CLICK>();
    choice = args.index;
    turnDown(false);
  }

  // The touched card shows what was won; what lay there has changed places with it.
  void SetList() {
    if (!choice) return;  // it was touched before these were mixed
    isMixing = false;
    refresh();
    // A copy, so the exchange below leaves the activity's own list in its order.
    std::vector<Prize> prizes = GetActivity<Welfare>().GetDivination().prizes;
    // The won card counts from 1, the touched one from 0. With card 5 won and place 1 touched,
    // entries 4 and 1 change places. A card of 0 becomes a huge number here and fails the test
    // below, so nothing is exchanged.
    const size_t won = size_t(GetActivity<Welfare>().GetDivination_card() - 1), touched = size_t(*choice);
    if (won < prizes.size() && touched < prizes.size()) std::swap(prizes[won], prizes[touched]);
    ShwoItem(prizes);
  }

  void ShwoItem(const std::vector<Prize>& prizes) {
    for (int i = 0; i < CARDS; ++i) {
      // Where the list is shorter than the six places, the rest get an empty prize.
      const Prize prize = size_t(i) < prizes.size() ? prizes[size_t(i)] : Prize{};
      const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(prize.entry);
      auto& icon = elem<ItemIcon>("icon", i);
      // Stamina is shown by a picture of its own instead of through its entry.
      if (prize.entry == STAMINA)
        icon.clear("tiLi_da");
      else
        item ? icon.show(prize.entry) : icon.clear();
      // A count stands below the picture, or in it above a name.
      const std::string count = item ? countText(prize.count) : "";
      // A material shows its name below and the count in the picture; other items show the count
      // below.
      const bool isNamed = item && item->type == ITEM_TYPE_MATERIAL;
      icon.isFramed = false;
      icon.setCount(isNamed ? count : "");
      elem("name", i).setTitle(isNamed ? item->name : count);
      elem("back", i).setVisible(false);
    }
  }

  struct Card {
    Own<MoveAction> gather, deal;
    Own<RotateAction> turn;
    Point home;
  };
  std::vector<Card> cards;
  TimerOwner timer2;  // until they are dealt again
  bool isMixing = false;
  std::optional<int> choice;
};

const RegisterPage<DivinationWindow> PAGE(
    {.name = "DivinationWindow", .titleKey = "DIVINATION_HIMI2", .order = 3, .isOffered = &isGiftOffered<27>});

}  // namespace
