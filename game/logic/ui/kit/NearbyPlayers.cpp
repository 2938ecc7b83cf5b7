/*
 * Lists the people that the source gives, in a panel opened by a button, and hands a touched one
 * to setWindowInfo. Opening and refreshing ask the source anew, so the rows are a snapshot and can
 * be out of date when touched. Without words_ the panel slides in and out and also closes on a
 * touch outside it; with words_ it is switched at once. words_ has to be set before onLoad, which
 * sizes the rows and adds their text by it.
 */
#include "game/logic/ui/kit/NearbyPlayers.h"

#include <algorithm>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/MainMenu/MainMenuTopHeadFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

namespace {

constexpr int SLIDE_MS = 200, ICONS = 4;

// The order is that of the pictures in a row, and decides which are left out when more than ICONS
// of them apply.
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

// Places count from 0, the names of the repeated pictures from 1: place 0 is "status1", place 3 is
// "status4".
std::string iconName(int place) { return "status" + std::to_string(place + 1); }

}  // namespace

NearbyPlayers::NearbyPlayers(Control& frame, Source players, Places places)
    : BaseCtrlWnd(frame, "neighbours", {0, 0, 640, 960}), source_(std::move(players)), places_(places) {}

void NearbyPlayers::onLoad() {
  CreateElem({
      panel("list_window", "zuDuiQi", listPlace()),
      scroll("list", {5, 8, 235, std::min(345.f, places_.high - 75)}).in("list_window"),
      button("refresh", "anNiu2_default", {8, places_.high - 62, 108, 50}, &NearbyPlayers::onClickRefreshBtn)
          .in("list_window")
          .says("LOGIN_REFRESH", "ht_18_cc_stroke"),
      button("btn", "anNiu_NengLi", {places_.button.x, places_.button.y, 636 - places_.button.x, 50},
             &NearbyPlayers::onClickBtn)
          .says("BROKENHISTROY_FUJINDEREN"),
  });
  elem("list_window").draws().front()->mirrored = true;
  elem<Scroll>("list").setBar("");
  elem("refresh").setVisible(!words_);
  const Size size = words_ ? Size{200, 150} : Size{230, 110};
  // The texts begin at 98 and leave 4 free at the right: a row of 230 gives them 128, one of 200
  // gives them 98.
  const float width = size.w - 102;  // beside the icon
  ElemTable row{
      panel("bg", "hunDunDiKuang", {0, 0, size.w, size.h}).untouched(),
      control<UIPetIconBox>("icon", {8, 15, 80, 80}).untouched(),
      label("name", "ht_18_lc_stroke", {98, 18, width, 28}).fits().onPicture("changJingMingZiDiTiao").untouched(),
      label("level", "ht_18_lc", {98, 58, width, 28}).onPicture("changJingMingZiDiTiao").untouched(),
      picture("status", "", {98, 8, 30, 30}).untouched().repeated(ICONS, ICONS, {32, 0}),
  };
  // They take 104 to 144 of the height, for which only the row of 150 has room, not that of 110.
  if (words_) row.push_back(richText("words", {4, 104, size.w - 8, 40}).untouched());
  players_.create(elem<Scroll>("list"), {.row = size, .gap = words_ ? 10.f : 0.f, .centred = bool(words_)},
                  std::move(row), {&NearbyPlayers::fillRow, this});
  players_.on("", {&NearbyPlayers::onClickPlayer, this});
  // Both ways keep the height and differ in x alone. From 640 the panel starts just beyond the
  // right edge of this window, which is 640 wide.
  const Point here = places_.list, away{places_.from, here.y};
  in_ = make<MoveAction>(elem("list_window"), SLIDE_MS, Way{away, here});
  out_ = make<MoveAction>(elem("list_window"), SLIDE_MS, Way{here, away}, Handler<>(&NearbyPlayers::hidePanel, this));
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
void NearbyPlayers::hidePanel() { elem("list_window").setVisible(false); }

bool NearbyPlayers::fill() {
  std::vector<MapPerson> people = source_();
  // With words_ an empty answer counts as filled and the panel still opens. Without them the old
  // rows stay untouched.
  if (people.empty() && !words_) {
    tip("BROKENHISTROY_FUJINMEIREN");
    return false;
  }
  players_.show(std::move(people));
  return true;
}

void NearbyPlayers::fillRow(ElemList& elems, const MapPerson& person) {
  elems.get<UIPetIconBox>("icon").setPetIcon(person.art);
  int place = 0;
  // Fewer than four may be set below, so what an earlier person left in this row is emptied first.
  for (int i = 0; i < ICONS; ++i) elems.get(iconName(i)).setImage("");
  for (const auto& [flag, icon, grey] : STATES) {
    // If the entries for fight and teammate match, place 0 gets TB_zhanDou, place 1 a grey
    // TB_duiZhang, and place ends at 2.
    if (words_ || !(person.status & flag) || place == ICONS) continue;
    elems.get(iconName(place)).setImage(icon);
    elems.get(iconName(place++)).setGrey(grey);
  }
  elems.get("name").setTitle(person.name);
  // The pictures reach from 8 to 38, so with at least one of them the name moves down to 40 and
  // the level to 70. Both are set either way, so that a row can move back.
  elems.get("name").setPos(98, place ? 40 : 18);
  elems.get("level").setTitle((words_ ? "Lv" : "Lv ") + std::to_string(person.level));
  elems.get("level").setPos(98, place ? 70 : 58);
  if (!words_) return;
  auto& words = elems.get<RichDisplayer>("words");
  words.setCentred(true, true);
  AddRdContent(words, words_(person), {.defalut_font = "ht_18_cc_stroke_ublack", .default_color = "aquamarine"});
}

void NearbyPlayers::onClickBtn() {
  const bool isOpen = elem("list_window").isVisible();
  if (words_) {
    if (!isOpen) fill();
    return elem("list_window").setVisible(!isOpen);
  }
  if (isOpen) return slideOut();
  // Filled before it is shown: when nobody is there, the panel does not appear.
  if (!fill()) return;
  elem("list_window").setVisible(true);
  in_->run();
}

void NearbyPlayers::onClickRefreshBtn() {
  if (!fill()) slideOut();
}

void NearbyPlayers::onClickPlayer(const MapPerson& person) {
  // He may have gone since the list was filled, so his id is sought in a new answer. If it is
  // missing, the list is refreshed before the tip; a refresh that finds nobody gives its own tip
  // as well.
  if (words_ || std::ranges::count(source_(), person.id, &MapPerson::id)) return setWindowInfo(person);
  onClickRefreshBtn();
  tip("CHAT_ERROR_MUBIAO");
}

void NearbyPlayers::onTouch(const Point& at) {
  // Judged by where the panel rests, not by where a slide has brought it.
  if (!words_ && elem("list_window").isVisible() && !listPlace().contains(at)) slideOut();
}

void NearbyPlayers::slideOut() {
  // The way in is stopped first, or two actions would move the same panel. A hidden panel has
  // nothing to slide.
  in_->stop();
  if (elem("list_window").isVisible()) out_->run();
}
