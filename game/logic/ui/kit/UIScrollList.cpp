#include "game/logic/ui/kit/UIScrollList.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int REVEAL_MS = 50, SLIDE_MS = 200, SLIDE_ID = -10;
constexpr float BELOW_THE_LAST = 20;

}  // namespace

void UIScrollList::create(Scroll& scroll, Size row, float pitch, Build build, Fill fill, int columns) {
  scroll_ = &scroll;
  size_ = row;
  pitch_ = pitch;
  columns_ = columns;
  build_ = std::move(build);
  fill_ = std::move(fill);
  rows_.clear();
  scroll.on(SCROLL_CHANGE, {[this] {
              if (revealed_ >= 0) stop();
              showVisible();
            }});
}

void UIScrollList::refreshScroll(int count) {
  count_ = count;
  for (Row& row : rows_) row.filled = false;
  const int lines = (count + columns_ - 1) / columns_;
  scroll_->setContentSize(Size{scroll_->w(), float(lines) * pitch_ + BELOW_THE_LAST});
  scroll_->setOffset(scroll_->offset());
  showVisible();
}

void UIScrollList::showVisible() {
  if (!scroll_) return;
  const int first = int(scroll_->offset() / pitch_) * columns_;
  const int last = int(std::ceil((scroll_->offset() + scroll_->h()) / pitch_)) * columns_;
  for (size_t i = 0; i < rows_.size(); ++i)
    if (rows_[i].control && (int(i) >= count_ || int(i) < first || int(i) >= last)) rows_[i].control->setVisible(false);
  for (int i = first; i < std::min(last, count_); ++i)
    if (revealed_ < 0 || i < revealed_) showRow(i);
}

void UIScrollList::showRow(int number) {
  if (size_t(number) >= rows_.size()) rows_.resize(size_t(number) + 1);
  Row& row = rows_[size_t(number)];
  if (!row.control) {
    Control& made = scroll_->content().add<Control>("row" + std::to_string(number + 1));
    made.setPos(float(number % columns_) * size_.w, float(number / columns_) * pitch_);
    made.setSize(size_.w, size_.h);
    row.control = &made;
    build_(made, row.elems, number);
  }
  if (!row.filled) {
    row.filled = true;
    fill_(row.elems, number);
  }
  row.control->setVisible(true);
}

Control* UIScrollList::getItemWindow(int number) {
  if (number < 0 || number >= count_) return nullptr;
  showRow(number);
  return rows_[size_t(number)].control.get();
}

void UIScrollList::reveal() {
  stop();
  scroll_->setOffset(0);
  for (Row& row : rows_)
    if (row.control) row.control->setVisible(false);
  revealed_ = 0;
  reveal_.start(REVEAL_MS, {[this] { revealNext(); }}, true);
}

void UIScrollList::revealNext() {
  const int number = revealed_++;
  if (number >= count_ || float(number / columns_) * pitch_ >= scroll_->h()) return stop();
  showRow(number);
  Control& row = *rows_[size_t(number)].control;
  const Point place = row.offset();
  row.run(moveTo(Point{place.x - scroll_->w(), place.y}, place, SLIDE_MS / 1000.f), SLIDE_ID);
}

void UIScrollList::stop() {
  reveal_.stop();
  if (revealed_ < 0) return;
  revealed_ = -1;
  for (Row& row : rows_)
    if (row.control) row.control->finish(SLIDE_ID);
  showVisible();
}
