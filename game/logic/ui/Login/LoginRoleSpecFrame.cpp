/*
 * Lets the player make a hero: a name in the edit box and one of three figures. The elements are
 * built at load; picking a figure changes lights and scales and hands the focus back to the name.
 * The create button has WordFilter check the name before LoginSystem is asked for the hero. A
 * refusal from the server arrives as NET_RESULT and is written into the same line as a local
 * fault. The window goes when a role list with at least one hero comes in.
 */
#include <array>

#include "Results.h"
#include "engine/stage/Stage.h"
#include "game/logic/login/LoginSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/WordFilter.h"
#include "game/logic/ui/WngMrg.h"

namespace {

constexpr int FIGURES = 3;

// A new hero: one of three figures, and a name.
struct LoginRoleSpecFrame final : BaseWnd {
  void onLoad() override {
    SetFrameSize2(*mRootFrame, 640, 960, 0, 0, "dengLu_01");
    CreateElem({
        label("title", "ht_33_cc_stroke_saddlebrown", {0, 120, 640, 60}).says("LOGIN_NEW_HERO").colour("gold"),
        button("return", "anNiuFanHui_default", {16, 16, 100, 84}, &LoginRoleSpecFrame::onReturn),
        label("fault", "ht_24_cc_stroke", {20, 192, 600, 40}).colour("orange"),
        panel("name_bg", "shuRuTiao", {120, 240, 400, 60}),  // tips have their place between it and the cards
        edit("name", "ht_24_cc", {140, 245, 360, 50})
            .hints("LOGIN_HERO_NAME")
            .on(CHAR_INPUT, &LoginRoleSpecFrame::onInput),
        panel("cards_bg", "tips", {16, 416, 608, 330}),
        tab("figures", &LoginRoleSpecFrame::onFigure),
        checkBox("card", "xuanKa_kuang", {35, 436, 180, 290}).of("figures").repeated(FIGURES, FIGURES, {195, 0}),
        picture("light", "guangXiao", {5, 35, 170, 220}).in("card").untouched(),
        figure("figure", {0, 20, 180, 240}).in("card").untouched(),
        label("kind", "ht_20_cc_stroke", {0, 12, 180, 30}).in("card").untouched().colour("wheat"),
        label("alike", "ht_20_cc_stroke", {16, 750, 608, 34}).says("LOGIN_HEROES_ALIKE"),
        button("create", "anNiu2_default", {200, 790, 240, 90}, &LoginRoleSpecFrame::onCreate)
            .says("LOGIN_CREATE", "ht_28_cc_stroke_saddlebrown"),
    });
    constexpr std::array<const char*, FIGURES> KINDS = {"LOGIN_SWORDSMAN", "LOGIN_ARCHER", "LOGIN_MAGE"};
    // The card was repeated, so its parts are fetched by name and copy number. The actors are kept
    // because onFigure scales them later.
    for (int i = 0; i < FIGURES; ++i) {
      heroes[i] = &elem<ActorViewer>("figure", i).add(heroArt(i));
      elem("kind", i).setTitle(Localize_cns(KINDS[i]));
    }
    elem<Tab>("figures").select(0);
    elem<Edit>("name").setLimit(2 * NAME_LENGTH_LIMIT);  // so that he is told, not cut short
    whileShown(ROLE_LIST, &LoginRoleSpecFrame::onRoles);
    whileShown(ROOTWINDOW_MOUSE_DOWN, &LoginRoleSpecFrame::onTouch);
    whileShown(NET_RESULT, &LoginRoleSpecFrame::onResult);
  }

  void onShow() override {
    showFault("");
    // Lights, scales and focus are set at each show, even if the choice of figure has not changed
    // since the last one.
    onFigure();
    BaseWnd::onShow();
  }

  void onFigure() {
    for (int i = 0; i < FIGURES; ++i) {
      const bool isChosen = i == elem<Tab>("figures").selected();
      elem("light", i).setVisible(isChosen);
      // With the middle card chosen the scales are 1.6, 1.9 and 1.6.
      heroes[i]->scale = isChosen ? 1.9f : 1.6f;
    }
    writeName();
  }

  void writeName() { Engine::current().gui.setFocus(&elem("name")); }

  // As on the title: Return presses the green button, wherever the last touch was.
  void onTouch(const Point&) {
    Gui& gui = Engine::current().gui;
    // An element that holds the focus keeps it, so a touch does not take the typing away from the
    // name.
    if (!gui.focus()) gui.setFocus(&elem("create"));
  }

  void onReturn() { LoginSystem::getInstance().leave(); }

  void onRoles(const G2C_ROLE_LIST& list) {
    // An empty list means that there is still no hero, so the window stays.
    if (list.roles.empty()) return;
    hideWnd();
    WngMrg::getInstance().showWindow("LoginRoleListFrame");
  }

  // A newline counts as a press of the create button; other input wipes the last fault.
  void onInput(const GuiArgs& args) { args.text == "\n" ? onCreate() : showFault(""); }

  // Why there is no hero stands there until he writes something else. The tip is soon gone.
  void showFault(const std::string& why) { elem("fault").setTitle(why); }
  void onResult(const NetResult& result) {
    // Results with other codes arrive here too and are passed over.
    if (result.code != RESULT_NAME_TAKEN && result.code != RESULT_NAME_BAD) return;
    writeName();
    showFault(Localize_cns(result.code == RESULT_NAME_TAKEN ? "RESULT_NAME_TAKEN" : "RESULT_NAME_BAD"));
  }

  void onCreate() {
    const std::string name = elem<Edit>("name").text();
    // nameFault gives the key of a text, or null for a name that may be sent. The limit goes along
    // to fill in that text.
    if (const char* fault = WordFilter::getInstance().nameFault(name)) {
      writeName();
      showFault(Localize_cns(fault, NAME_LENGTH_LIMIT));
      return tip(fault, NAME_LENGTH_LIMIT);
    }
    // The tab's index is sent as it is, so the cards, KINDS and heroArt must keep one order: index
    // 1 is the card labelled LOGIN_ARCHER.
    LoginSystem::getInstance().createRole(name, elem<Tab>("figures").selected());
  }

  // Filled in onLoad in the order of the cards; onFigure follows these without a test, so it must
  // not run earlier.
  std::array<Ref<Actor>, FIGURES> heroes;
};

REGISTER_WND(LoginRoleSpecFrame, {.mode = LOAD_RECYCLE, .table = LOGIN_WNDS});

}  // namespace
