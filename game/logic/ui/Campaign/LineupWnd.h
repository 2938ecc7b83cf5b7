#pragma once

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/ui/kit/PetGrid.h"
#include "game/logic/ui/kit/PetStage.h"
#include "game/logic/ui/kit/SlideWnd.h"

// What all lineup screens share: the places with their pets and what these say, the pets to pick from below, and the
// ways out.
class LineupWnd : public SlideWnd {
 protected:
  void buildLineup(Layer layer, const std::vector<PetPlace>& places);
  void addWay(const std::string& name, const char* image, const char* titleKey, float x,
              const Elem::OnEvent& press);  // at its foot, with the title below
  void onHide() override;

  virtual Lineup& lineup() = 0;                          // the one that is edited
  virtual void redraw() { stage.show(lineup()); }        // the places alone
  virtual void onPet(int /*pet*/, bool /*placed*/) {}    // it has just been placed, or its figure tapped to take it off
  virtual bool mayChange(int pet, int other) const = 0;  // places with each other
  virtual void tellRefused() {}                          // a pet was dropped where it may not go
  virtual void onConfirm() = 0;
  void onGear();  // what the pets of the lineup wear

  PetStage stage;
  PetBubbles bubbles;
  PetGrid grid;

 private:
  void pick(int pet);  // onto the first free place, or off its own
  void takeOff(int pet);
};
