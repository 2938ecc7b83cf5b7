#include "engine/draw/Pictures.h"
#include "engine/files/Files.h"
#include "game/logic/login/Secrets.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/sound/GameSound.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/WngMrg.h"
#include "launch/Host.h"
#include "launch/LaunchHelper.h"
#include "launch/define.h"
#include "launch/ui/WayHome.h"
#include "rules/Names.h"

namespace {

// The title screen: the account, the server, and the way in.
struct LoginAuthFrame final : BaseWnd {
  void onLoad() override {
    SetFrameSize2(*mRootFrame, 640, 960, 0, 0, "dengLu_01");
    CreateElem({
        picture("logo", "logo", {0, 34, 640, 250}),
        label("game", "ht_33_cc_stroke_saddlebrown", {190, 280, 260, 60})
            .onPanel("biaoTiTiao")
            .says("GAME_NAME")
            .colour("gold"),
        panel("account_bg", "shuRuTiao", {120, 560, 400, 60}),
        edit("account", "ht_24_cc", {140, 565, 360, 50})
            .hints("LOGIN_ACCOUNT")
            .on(CHAR_INPUT, &LoginAuthFrame::onInput),
        button("server", "xuanXiangTiao", {170, 640, 300, 46}, &LoginAuthFrame::onServer).inFont("ht_20_cc"),
        button("play", "anNiu2_default", {200, 720, 240, 90}, &LoginAuthFrame::onPlay)
            .says("LOGIN_PLAY", "ht_28_cc_stroke_saddlebrown"),
        label("version", "ht_18_rt", {300, 935, 320, 25}),
    });
    const std::string version = Engine::current().files.iniText("version.ini", "version", "appVer", "");
    elem("version").setTitle(format(Launch_cns("LAUNCH_RES_VERSION_INFO"), version));  // friends compare it
    const std::string joined = isOwnRealm() ? "" : joinedRealm();
    if (!joined.empty())
      CreateElem(wayHome("host", format(shippedText("LAUNCH_AT_REALM"), placeIn(joined)), {124, 814, 390, 40},
                         &LoginAuthFrame::onServer));
    elem<Edit>("account").setLimit(ACCOUNT_LENGTH_LIMIT);
    followKeyboard();
    refreshOn(SERVER_LIST);
    whileShown(ROLE_LIST, &LoginAuthFrame::onRoles);
    whileShown(ROOTWINDOW_MOUSE_DOWN, &LoginAuthFrame::onTouch);
    whileShown(UI_HIDE, &LoginAuthFrame::onUIHide);
  }

  void onShow() override {
    const bool isNamedHere = !LoginSystem::isKnownToPlatform();
    for (const char* name : {"account_bg", "account"}) elem(name).setVisible(isNamedHere);
    elem<Edit>("account").setText(LoginSystem::getInstance().namedAccount());
    takeKeyboard();
    GameSound::playMusic("town");  // which goes on in the game
    BaseWnd::onShow();
  }

  void takeKeyboard() { Engine::current().gui.setFocus(&elem(LoginSystem::isKnownToPlatform() ? "play" : "account")); }
  void onUIHide(const UIHideEvent& hidden) {
    const std::string& name = hidden.window->classname();
    if (name == "LoginServerSpecFrame" || name == "ConfirmFrame") takeKeyboard();
  }

  void refresh() override {
    elem("game").setVisible(!hasLogo());  // which bears the name itself
    // A friend who has lost the way to another's realm sees that this is his own.
    elem("server").setTitle(Localize_cns("LOGIN_SERVER", titleOf(LoginSystem::getInstance().server())));
  }

  static bool hasLogo() {
    Engine& engine = Engine::current();
    const ImageArea* logo = engine.pictures.area("logo");
    const auto drawn = logo && !logo->file.empty() ? engine.files.read(logo->file) : std::nullopt;
    return drawn && readHead(*drawn);
  }

  void onServer() { pushShowWnd("LoginServerSpecFrame", false); }

  // A touch beside the field takes the keyboard from it. Return presses the green button all the same.
  void onTouch(const Point&) {
    Gui& gui = Engine::current().gui;
    if (!gui.focus()) gui.setFocus(&elem("play"));
  }

  void onInput(const GuiArgs& args) {
    if (args.text == "\n") onPlay();
  }

  void onPlay() {
    if (LoginSystem::isKnownToPlatform()) return LoginSystem::getInstance().loginByPlatform();
    const std::string typed = elem<Edit>("account").text(), account(trimmed(typed));
    if (account.empty()) {
      Engine::current().gui.setFocus(&elem("account"));
      return tip("LOGIN_ACCOUNT_EMPTY");
    }
    meant = {account};
    const std::string last = LoginSystem::getInstance().lastAccount();
    std::vector<std::string> known = accountsAt(LoginSystem::getInstance().server());
    std::erase(known, last);
    known.push_back(last);
    for (const std::string& other : known)
      if (other != typed && other != account && isSameName(trimmed(other), account)) meant.push_back(other);
    if (meant == std::vector{typed}) meant.clear();
    LoginSystem::getInstance().login(typed);
  }

  void goTo(const char* screen) {
    hideWnd();
    WngMrg::getInstance().showWindow(screen);
  }

  bool triesNext() {
    if (meant.empty()) return false;
    const std::string next = std::move(meant.back());
    meant.pop_back();
    LoginSystem::getInstance().login(next);
    return true;
  }
  // Where somebody has played before, an account without a hero is rather a slip of the finger.
  void onRoles(const G2C_ROLE_LIST& list) {
    if (!list.roles.empty()) return goTo("LoginRoleListFrame");
    if (triesNext()) return;
    const std::string account(trimmed(elem<Edit>("account").text())), known = LoginSystem::getInstance().lastAccount();
    if (known.empty() || known == account || LoginSystem::isKnownToPlatform()) return goTo("LoginRoleSpecFrame");
    ask(Localize_cns("LOGIN_NEW_ACCOUNT", XmlConverter::escape(account)),
        {[this] { goTo("LoginRoleSpecFrame"); }, this});
  }

  // Phones add blanks and capital letters by themselves, and heroes have been made under such names, too: when there is
  // none under the account as it was typed, these are tried, the last one first.
  std::vector<std::string> meant;
};

REGISTER_WND(LoginAuthFrame, {.mode = LOAD_RECYCLE, .table = LOGIN_WNDS});

// "Anna" may be somebody else's, and "anna" his own. He is told when there is no other name left, and until he has read
// it.
const MsgOutput REFUSED(29, [](const std::string& text, int, int) {
  auto& title = windowOf<LoginAuthFrame>();
  if (!title.isVisible() || !title.triesNext()) MsgSystem::ConfirmDialog_YES(text);
});

}  // namespace
