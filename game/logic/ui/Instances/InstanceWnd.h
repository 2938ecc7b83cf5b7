#pragma once

#include "game/logic/activity/Instances.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/logic/ui/kit/WhyNot.h"

// The way into an instance with layers: which layer comes next, what it gives, and its rules.
class InstanceWnd : public BaseWnd {
 protected:
  struct Face {
    Instance instance;
    const char *titleKey, *ground, *rules;
    std::vector<int> preview;     // items
    const char* prizes = "";      // the window with what is given once; empty: there is none
    const char* exciteType = "";  // the kind of those that the hero himself can win
    const std::vector<LayerTier>& (*tiers)() = nullptr;
    const char *layerKey = "RUIN_ZONE_TIPS4", *previewKey = "RUIN_ZONE_TIPS6";
    const char *nextPrizeKey = "RUIN_ZONE_TIPS17", *levelKey = "RUIN_ZONE_TIPS18";
  };
  void build(Face face);
  void askServer() override;
  void refresh() override;
  virtual void onClickRule();
  LayeredInstance& instance() const { return LayeredInstance::of(face_.instance); }
  WhyNot whyTooYoung() const;

 private:
  void updateWnd(const Instance& changed);
  void onClickFastEnterExcite();
  std::string hint() const;
  Face face_;
};
