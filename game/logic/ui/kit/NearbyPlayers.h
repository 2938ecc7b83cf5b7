#pragma once

#include <functional>

#include "game/logic/scene/GameMap.h"
#include "game/logic/ui/BaseCtrlWnd.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/logic/ui/kit/RecordList.h"

// The players near the hero, in a list that slides in from the right. A button opens it; a touch of a player his menu.
class NearbyPlayers : public BaseCtrlWnd {
 public:
  using Source = std::function<std::vector<MapPerson>()>;
  static std::vector<MapPerson> onMap() { return GameMap::getInstance().players(); }
  struct Places {
    Point list, button;
    float high = 450;  // the list
    float from = 885;  // where it slides in from
  };
  // The button stands below the way out, also where a notice has moved that down.
  explicit NearbyPlayers(Control& frame) : NearbyPlayers(frame, onMap, {{395, 305}, {520, 622}, 380, 640}) {}
  NearbyPlayers(Control& frame, Source players, Places places);
  // What stands below each player; for the light temple alone. Such a list is made when it opens, be it empty, and
  // stays so until its button closes it. It comes and goes at once.
  void tellOf(std::function<std::string(const MapPerson&)> words) { words_ = std::move(words); }

 protected:
  void onLoad() override;
  void onUnLoad() override;
  void onShow() override;
  void onHide() override;

 private:
  bool fill();  // false, and the player is told, when nobody is there
  void fillRow(ElemList& elems, const MapPerson& person);
  void onClickBtn();
  void onClickRefreshBtn();
  void onClickPlayer(const MapPerson& person);
  void onTouch(const Point& at);
  void slideOut();
  void hidePanel();

  Rect listPlace() const { return {places_.list.x, places_.list.y, 245, places_.high}; }

  Source source_;
  std::function<std::string(const MapPerson&)> words_;
  const Places places_;
  RecordList<MapPerson> players_;
  Own<MoveAction> in_, out_;
};
