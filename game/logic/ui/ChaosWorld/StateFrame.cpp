// What lies on the hero in the world of chaos: the work of his tools, his guilt, and what that brings him.

#include "game/logic/role/Hero.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/ChaosWorld/ChaosHud.h"
#include "game/logic/ui/kit/OnPlate.h"
#include "game/logic/ui/kit/TimeLeft.h"

namespace {

// Statuses after the sixth stay in the list, but no picture shows them.
constexpr size_t PLACES = 6;

enum class Tells { NoTime, Protection, Guilt };  // how long it lasts

// What can lie on the hero, by its icon: its name and what it does.
constexpr struct {
  const char *icon, *titleKey, *nameKey, *textKey;
  Tells tells = Tells::NoTime;
} STATES[] = {
    {"DS01_lieShaZhe", "HUNDUNSHIJIE48", "HUNDUNSHIJIE49", "HUNDUNSHIJIE53"},
    {"DS02_xinYunXing", "HUNDUNSHIJIE48", "HUNDUNSHIJIE50", "HUNDUNSHIJIE54"},
    {"DS03_kuangNu", "HUNDUNSHIJIE48", "HUNDUNSHIJIE51", "HUNDUNSHIJIE55"},
    {"DS04_buSi", "HUNDUNSHIJIE48", "HUNDUNSHIJIE52", "HUNDUNSHIJIE56"},
    {"DS05_baoHu", "HUNDUNSHIJIE48", "HUNDUNSHIJIE61", "HUNDUNSHIJIE62", Tells::Protection},
    {"ZT_eRen", "HUNDUNSHIJIE35", "HUNDUNSHIJIE36", "PLAYER_PK_BUFF_CONTENT1", Tells::Guilt},
    {"ZT_baoTu", "HUNDUNSHIJIE35", "HUNDUNSHIJIE37", "PLAYER_PK_BUFF_CONTENT2", Tells::Guilt},
    {"ZT_moTou", "HUNDUNSHIJIE35", "HUNDUNSHIJIE38", "PLAYER_PK_BUFF_CONTENT3", Tells::Guilt},
};

struct StateExplain final : BaseWnd {
  // The text is chosen by the name of the icon. An icon without a row in STATES leaves state at
  // the end of the table, and then nothing is opened.
  void setStatus(const std::string& icon) {
    state = std::ranges::find(STATES, icon, [](const auto& other) { return std::string(other.icon); });
    if (state != std::end(STATES)) showWnd();
  }
  // refresh() reads through state without a check, so the end of the table has to count as no
  // subject.
  bool hasSubject() const override { return state != std::end(STATES); }

  void onLoad() override {
    buildDialog("HUNDUNSHIJIE48", {500, 380});
    CreateElem({
        richText("context", {20, 76, 460, 150}),
        control<TimeLeft>("time", {20, 236, 460, 30}).inFont("ht_20_cc_stroke").colour("lime"),
    });
    elem<RichDisplayer>("context").setCentred(true, true);
    bAutoReshow = false;  // after a battle that came between
  }
  void refresh() override {
    const BrokenHistory& chaos = GetActivity<BrokenHistory>();
    elem("title").setTitle(Localize_cns(state->titleKey, Localize_cns(state->nameKey)));
    AddRdContent(elem<RichDisplayer>("context"), Localize_cns(state->textKey),
                 {.defalut_font = "ht_24_cc", .default_color = "white"});
    // The time is hidden here for states without one, though an end is worked out for them below
    // all the same.
    elem("time").setVisible(state->tells != Tells::NoTime);
    const bool isGuilt = state->tells == Tells::Guilt;
    // Guilt runs out by the hero's own record. Each other row takes the end of the buff
    // "pkprotect", which is seen only where the row tells Protection.
    const int64_t end = isGuilt ? chaos.GetBrokenHistoryInfo().BuffTime : chaos.buffEnd("pkprotect");
    // The division rounds guilt up: one second more than GUILT_SECONDS becomes two whole points,
    // and an exact point stays as it is. An end of zero means no end for guilt, so it is passed on
    // as nothing, while the end of protection is passed on unchanged.
    elem<TimeLeft>("time").show(
        [isGuilt](int64_t left) {
          // A point of guilt goes as a whole, so the time left is that of whole points.
          if (isGuilt) left = (left + GUILT_SECONDS - 1) / GUILT_SECONDS * GUILT_SECONDS;
          // Under a minute there is a text without figures. Otherwise the text gets hours and the
          // minutes beyond them: 3725 seconds give 1 and 2, since 3725 / 60 is 62, and 62 % 60 is
          // 2.
          return left < 60 ? Localize_cns("PLAYER_PK_BUFF_TIME_TIPS1")
                           : Localize_cns("PLAYER_PK_BUFF_TIME_TIPS", left / 3600, left / 60 % 60);
        },
        isGuilt && !end ? std::nullopt : std::optional(end));
  }

  // Points into the constant table, so it stays valid as long as the program runs. The end of the
  // table stands for nothing chosen yet.
  decltype(std::begin(STATES)) state = std::end(STATES);
};

REGISTER_WND(StateExplain);

struct StateFrame final : ChaosHud {
  // The row of icons gives way while the menu of this world is open.
  bool hasSubject() const override { return ChaosHud::hasSubject() && !isChaosMenuOpen(); }

  void onLoad() override {
    buildHud({picture("state_image_", "", {8, 609, 60, 60}).repeated(PLACES, PLACES, {65, 0})});
    for (size_t i = 0; i < PLACES; ++i) {
      elem("state_image_", i).setTouches(TOUCH_ALL);
      // The handler keeps the place and not the icon, and looks the icon up at the moment of the
      // tap. So it follows the latest list, and it relies on places beyond that list being hidden,
      // because at() would throw for them.
      elem("state_image_", i).on(MOUSE_UP, {[this, i] { windowOf<StateExplain>().setStatus(shown.at(i)); }, this});
    }
    refreshOn(ROBBER_STATUE_STATUS_REFRESHLAYER, HERO_INFO_UPDATE);
  }
  void refresh() override {
    // This copy is what the pictures are drawn from and what a tap reads, so both agree until the
    // next refresh.
    shown = chaos().getStatusList();
    for (size_t i = 0; i < PLACES; ++i) {
      // A place that the shorter new list no longer reaches is hidden, or it would go on showing
      // its old icon.
      elem("state_image_", i).setVisible(i < shown.size());
      if (i < shown.size()) elem("state_image_", i).setImage(shown[i]);
    }
  }

  std::vector<std::string> shown;  // their icons
};

REGISTER_WND(StateFrame);

// How long heaven still punishes him. It goes a second after it has shown zero.
struct BrokeyHistroyBuffTimeFrame final : ChaosHud {
  void onLoad() override {
    buildHud({control<OnPlate<TimeLeft>>("label_time", {12, 218, 300, 28})
                  .inFont("ht_18_lc_stroke")
                  .colour("lime")
                  .untouched()});
    mRootFrame->setPassesTouches(true);
    refreshOn(ROBBER_FRAME_UPDATE);
  }
  void refresh() override {
    // The label counts towards an end, while getTianfaTime() gives a length, so the server's time
    // is added to it. Without a punishment it gets no end at all.
    elem<TimeLeft>("label_time")
        .showBeyond([](int64_t left) { return Localize_cns("TIANFA") + "(" + minutesText(left) + ")"; },
                    chaos().isOnTianfa() ? std::optional(GetServerTime() + chaos().getTianfaTime()) : std::nullopt);
  }
};

REGISTER_WND(BrokeyHistroyBuffTimeFrame);

}  // namespace
