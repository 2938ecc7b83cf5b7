#pragma once

#include <algorithm>

#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/NationWar/NationWarPlayerQueueInfoFrame.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "launch/ui/Elem.h"
#include "launch/ui/ui_util.h"

// How long a march still takes: its minutes go on beyond an hour.
inline std::string marchClock(int64_t seconds) { return format("%02d:%02d", int(seconds / 60), int(seconds % 60)); }

inline bool isDue(const NationMarch& march) { return march.endTime <= GetServerTime(); }

inline bool hasPets(const WarQueue& queue) {
  return std::ranges::any_of(queue.queue, [](int32_t pet) { return pet > 0; });
}

// Where a march goes, in the words that its window has for a point of the city and for one of the world.
inline std::string marchAim(const NationMarch& march, const char* cityKey, const char* worldKey) {
  const WarPoint& aim = march.aimPoint;
  if (aim == NO_POINT) return {};
  return Localize_cns(aim.kind == CITY_POINT ? cityKey : worldKey, march.pointLevel, aim.a, aim.b);
}

// Who takes part in a march, its leader first. A touch on somebody's head shows his queue. 420 x 150.
class MarchMembers : public Control {
 public:
  explicit MarchMembers(std::string name) : Control(std::move(name)) {
    CreateElem(
        {
            panel("slot", "heiDi", {24, 0, 88, 88})
                .repeated(NationMapRules::helpers, NationMapRules::helpers, {135, 0}),
            control<UIPetIconBox>("pet_image_", {0, 0, 88, 88})
                .in("slot")
                .on(MOUSE_UP, &MarchMembers::onClickPlayerHead),
            label("level", "ht_16_cc_stroke", {0, 64, 88, 22}).in("pet_image_").untouched(),
            label("name", "ht_18_cc", {-22, 94, 132, 26}).fits().in("pet_image_").onPicture(BAR).untouched(),
            label("legion", "ht_16_cc", {-22, 121, 132, 24})
                .fits()
                .in("pet_image_")
                .onPicture(BAR)
                .colour("navajowhite")
                .untouched(),
            picture("leader", "TB_duiZhang", {28, 0, 30, 30}).untouched(),
        },
        *this, elems_, this);
  }
  // An own march shows no free places, but marks its leader's. One that others may join tells the legions.
  enum class Kind { Own, Open };
  void show(const NationMarch& march, Kind kind) {
    members_ = march.helpList;
    kind_ = kind;
    bringsSoldiers_ = march.marchType == MARCH_SOLDIERS;
    elems_.get("leader").setVisible(kind == Kind::Own || !members_.empty());
    for (size_t i = 0; i < NationMapRules::helpers; ++i) {
      const WarQueue* member = i < members_.size() ? &members_[i] : nullptr;
      elems_.get("slot", i).setVisible(member || kind == Kind::Open);
      auto& head = elems_.get<UIPetIconBox>("pet_image_", i);
      member ? head.setPersonIcon(member->id, member->body) : head.emptyIcon();
      elems_.get("level", i).setTitle(member ? levelText(member->level) : "");
      elems_.get("name", i).setTitle(member ? member->name : "");
      elems_.get("legion", i).setTitle(member && kind == Kind::Open ? member->facName : "");
      for (const char* bar : {"name", "legion"}) elems_.get(bar, i).setImage(kind == Kind::Open ? BAR : "");
    }
  }

 private:
  void onClickPlayerHead(const GuiArgs& args) {
    if (size_t(args.index) >= members_.size()) return;
    const WarQueue& member = members_[size_t(args.index)];
    if (kind_ == Kind::Open || (hasPets(member) && !bringsSoldiers_)) showNationWarQueue(member);
  }
  static constexpr auto BAR = "zhiTiao";
  std::vector<WarQueue> members_;
  Kind kind_ = Kind::Own;
  bool bringsSoldiers_ = false;
  ElemList elems_;
};
