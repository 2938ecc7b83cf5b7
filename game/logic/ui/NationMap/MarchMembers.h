#pragma once

#include "game/logic/activity/GlobalNationWar.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/NationWar/NationWarPlayerQueueInfoFrame.h"
#include "game/logic/ui/kit/IconRow.h"
#include "game/logic/ui/kit/UIPetIconBox.h"

// How long a march still takes: its minutes go on beyond an hour.
inline std::string marchClock(int64_t seconds) { return format("%02d:%02d", int(seconds / 60), int(seconds % 60)); }

// Where a march goes, in the words that its window has for a point of the city and for one of the world.
inline std::string marchAim(const NationMarch& march, const char* cityKey, const char* worldKey) {
  const WarPoint& aim = march.aimPoint;
  if (aim == NATION_PALACE) return Localize_cns("GLOBAL_NATION_WAR_TITIL9", march.pointLevel) + nationPointName(aim);
  return Localize_cns(aim.kind == CITY_POINT ? cityKey : worldKey, march.pointLevel, aim.a, aim.b);
}

// Who takes part, its leader first. A touch on somebody's head shows his queue. 420 x 150.
class MarchMembers : public Control {
 public:
  explicit MarchMembers(std::string name) : Control(std::move(name)) {
    CreateElem(
        {
            panel("slot", "heiDi", {20, 0, 88, 88})
                .repeated(NationMapRules::helpers, NationMapRules::helpers, {138, 0}),
            control<UIPetIconBox>("head", {0, 0, 88, 88}).in("slot").on(MOUSE_UP, &MarchMembers::onClickPlayerHead),
            label("level", "ht_16_cc_stroke", {0, 64, 88, 22}).in("head").untouched(),
            label("name", "ht_18_cc", {-22, 90, 132, 26}).in("head").untouched(),
            label("legion", "ht_16_cc", {-22, 116, 132, 24}).in("head").colour("navajowhite").untouched(),
            picture("leader", "TB_duiZhang", {24, 0, 30, 30}).untouched(),
        },
        *this, elems_, this);
  }
  // What brings soldiers has no queue to look at.
  void show(const NationMarch& march) {
    members_ = march.helpList;
    tells_ = march.marchType != MARCH_SOLDIERS;
    for (size_t i = 0; i < NationMapRules::helpers; ++i) {
      const WarQueue* member = i < members_.size() ? &members_[i] : nullptr;
      auto& head = elems_.get<UIPetIconBox>("head", i);
      member ? head.setPersonIcon(member->id, member->body) : head.emptyIcon();
      elems_.get("level", i).setTitle(member ? levelText(member->level) : "");
      elems_.get("name", i).setTitle(member ? member->name : "");
      elems_.get("legion", i).setTitle(member ? member->facName : "");
    }
  }

 private:
  void onClickPlayerHead(const GuiArgs& args) {
    if (tells_ && size_t(args.index) < members_.size()) showNationWarQueue(members_[size_t(args.index)]);
  }
  std::vector<WarQueue> members_;
  bool tells_ = true;
  ElemList elems_;
};
