#include "game/logic/ui/WndContent.h"

void WndContent::CreateElem(const ElemTable& elems, Control* parent) {
  ::CreateElem(elems, content(), mElemList, this, parent);
}

void WndContent::addWhileShown(std::function<void(bool on)> subscription) {
  if (subscribed_) subscription(true);
  whileShown_.push_back(std::move(subscription));
}

void WndContent::subscribe(bool on) {
  if (subscribed_ == on) return;
  subscribed_ = on;
  for (const auto& subscription : whileShown_) subscription(on);
}

void WndContent::forgetEvents() {
  subscribe(false);
  whileShown_.clear();
}
