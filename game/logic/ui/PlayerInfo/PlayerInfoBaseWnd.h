#pragma once

#include "game/logic/ui/BaseCtrlWnd.h"
#include "game/net/PlayerInfo.h"

// Whom the card shows, and what the server has told of him since it opened.
struct ViewedPlayer {
  PlayerInfo info;
  std::vector<PetRecord> pets;
  std::vector<ItemRecord> petGear;  // worn by them
  int chatGroup = 0;                // whose list the card was opened from
};

// A page of a player's card.
class PlayerInfoBaseWnd : public BaseCtrlWnd {
 public:
  PlayerInfoBaseWnd(Control& frame, const std::string& name, Rect place, const ViewedPlayer& viewed)
      : BaseCtrlWnd(frame, name, place), viewed_(viewed) {}
  void refreshWnd() { isVisible() ? refresh() : showWnd(); }

 protected:
  const PlayerInfo& player() const { return viewed_.info; }
  const ViewedPlayer& viewed_;
};

// A page registers itself: const PlayerInfoPage PETS({2, "PALYINFO_TIPS", &PlayerInfoPage::make<PetInfoWindow>, has});
struct PlayerInfoPage {
  struct Entry {
    int order = 0;
    const char* titleKey = "";
    Own<PlayerInfoBaseWnd> (*make)(Control& frame, const std::string& name, Rect place,
                                   const ViewedPlayer& viewed) = {};
    bool (*isThere)(const ViewedPlayer& viewed) = [](const ViewedPlayer&) { return true; };
  };
  explicit PlayerInfoPage(Entry entry) { all()[entry.order] = entry; }

  template <class Page>
  static Own<PlayerInfoBaseWnd> make(Control& frame, const std::string& name, Rect place, const ViewedPlayer& viewed) {
    return engine::make<Page>(frame, name, place, viewed);
  }
  static std::map<int, Entry>& all() {
    static std::map<int, Entry> pages;
    return pages;
  }
};
