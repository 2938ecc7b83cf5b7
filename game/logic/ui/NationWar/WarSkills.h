#pragma once

#include "game/logic/ui/kit/RecordList.h"

// The skills that pets bring to a queue. A tap tells what one does. 580 x 146.
class WarSkills : public Control {
 public:
  explicit WarSkills(std::string name);
  void setTitles(const char* titleKey, const char* noneKey);  // noneKey: when there are none
  void show(const std::vector<int32_t>& pets);

 private:
  ElemList elems_;
  RecordList<int32_t> skills_;
};
