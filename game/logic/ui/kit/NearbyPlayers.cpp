#include "game/logic/ui/kit/NearbyPlayers.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/MainMenu/MainMenuTopHeadFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

constexpr Rect PANEL{395, 310, 245, 450};
constexpr Point AWAY{885, 310}, HERE{395, 310};
constexpr int SLIDE_MS = 200, ICONS = 4;

constexpr struct {
  opStatusType flag;
  const char* icon;
  bool grey = false;
} STATES[] = {
    {STATUS_TYPE_FIGHT, "TB_zhanDou"}, {STATUS_TYPE_TICKET, "TB_lingPai"},
    {STATUS_TYPE_TEAM, "TB_duiZhang"}, {STATUS_TYPE_TEAMMATE, "TB_duiZhang", true},
    {STATUS_TYPE_EREN, "TB_eRen"},     {STATUS_TYPE_BAOTU, "TB_baoTu"},
    {STATUS_TYPE_MOTOU, "TB_moTou"},
};

std::string iconName(int place) { return "state" + std::to_string(place + 1); }

}  // namespace

NearbyPlayers::NearbyPlayers(Control& frame, float buttonAt, Source players)
    : BaseCtrlWnd(frame, "neighbours", {0, 0, 640, 960}), buttonAt_(buttonAt), source_(std::move(players)) {}

void NearbyPlayers::onLoad() {
  CreateElem({
      panel("players", "zuDuiQi", PANEL),
      scroll("players_scroll", {5, 50, 235, 345}).in("players"),
      button("players_refresh", "anNiu2_default", {50, 398, 146, 48}, &NearbyPlayers::onRefresh)
          .in("players")
          .says("LOGIN_REFRESH", "ht_18_cc_stroke"),
      button("nearby_btn", "anNiu_NengLi", {516, buttonAt_, 120, 46}, &NearbyPlayers::onButton)
          .says("BROKENHISTROY_FUJINDEREN", "ht_18_cc_stroke"),
  });
  elem("players").draws().front()->mirrored = true;
  elem<Scroll>("players_scroll").setBar("");
  ElemTable row{
      panel("bg", "hunDunDiKuang", {0, 0, 230, 110}).untouched(),
      control<UIPetIconBox>("head", {10, 18, 74, 74}).untouched(),
      label("name", "ht_18_lc_stroke", {94, 18, 132, 28}).untouched(),
      label("level", "ht_18_lc", {94, 58, 132, 28}).untouched(),
      picture("state", "", {94, 8, 28, 28}).untouched().repeated(ICONS, ICONS, {32, 0}),
  };
  players_.create(elem<Scroll>("players_scroll"), {.row = {230, 110}}, std::move(row), {&NearbyPlayers::fillRow, this});
  players_.on("", {&NearbyPlayers::onPerson, this});
  in_ = make<MoveAction>(elem("players"), SLIDE_MS, Way{AWAY, HERE});
  out_ = make<MoveAction>(elem("players"), SLIDE_MS, Way{HERE, AWAY}, Handler<>(&NearbyPlayers::hidePanel, this));
  whileShown(ROOTWINDOW_MOUSE_DOWN, &NearbyPlayers::onTouch);
}

void NearbyPlayers::onUnLoad() {
  in_.reset();
  out_.reset();
}
void NearbyPlayers::onShow() { hidePanel(); }
void NearbyPlayers::onHide() {
  in_->stop();
  out_->stop();
}
void NearbyPlayers::hidePanel() { elem("players").setVisible(false); }

bool NearbyPlayers::fill() {
  std::vector<MapPerson> people = source_();
  if (people.empty()) {
    tip("BROKENHISTROY_FUJINMEIREN");
    return false;
  }
  players_.show(std::move(people));
  return true;
}

void NearbyPlayers::fillRow(ElemList& elems, const MapPerson& person) {
  elems.get<UIPetIconBox>("head").setPetIcon(person.art);
  int place = 0;
  for (int i = 0; i < ICONS; ++i) elems.get(iconName(i)).setImage("");
  for (const auto& [flag, icon, grey] : STATES) {
    if (!(person.status & flag) || place == ICONS) continue;
    elems.get(iconName(place)).setImage(icon);
    elems.get(iconName(place++)).setGrey(grey);
  }
  elems.get("name").setTitle(person.name);
  elems.get("name").setPos(94, place ? 40 : 18);
  elems.get("level").setTitle(levelText(person.level));
  elems.get("level").setPos(94, place ? 70 : 58);
}

void NearbyPlayers::onButton() {
  if (elem("players").isVisible()) return slideOut();
  if (!fill()) return;
  elem("players").setVisible(true);
  in_->run();
}

void NearbyPlayers::onRefresh() {
  if (!fill()) slideOut();
}

void NearbyPlayers::onPerson(const MapPerson& person) {
  if (std::ranges::count(source_(), person.id, &MapPerson::id)) return setWindowInfo(person);
  onRefresh();
  tip("CHAT_ERROR_MUBIAO");
}

void NearbyPlayers::onTouch(const Point& at) {
  if (elem("players").isVisible() && !PANEL.contains(at)) slideOut();
}

void NearbyPlayers::slideOut() {
  in_->stop();
  if (elem("players").isVisible() && !out_->isRunning()) out_->run();
}
