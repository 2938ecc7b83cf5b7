#pragma once

#include "game/logic/ui/kit/RecordList.h"
#include "game/net/Pet.h"

// Pets side by side in a row that scrolls sideways; one of them is chosen. The row either keeps it in its middle, or
// moves only to bring the first one into view.
class PetRow {
 public:
  void create(Scroll& scroll, Handler<const PetRecord&> chosen, bool centres);
  // Begins with the pet of that entry, or else with the first.
  void show(std::vector<PetRecord> pets, int entry = 0);
  const PetRecord* current() const;  // nothing in an empty row

 private:
  void choose(const PetRecord& pet);
  void bringIntoView();
  Ref<Scroll> scroll_;
  RecordList<PetRecord> cells_;
  Handler<const PetRecord&> chosen_;
  int entry_ = 0;
  bool centres_ = true;
};
