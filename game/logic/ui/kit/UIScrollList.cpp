/*
 * Keeps a long list cheap by making row controls only when they are needed and hiding those out of
 * view. refreshScroll marks the rows stale, works out the length and calls showVisible, which
 * picks the range in view and has showRow make, fill and place each row. A scroll takes the same
 * path. During a reveal revealed_ limits how many rows showVisible may show, and a timer raises it
 * row by row. create has to come first; until then a refresh does nothing.
 */
#include "game/logic/ui/kit/UIScrollList.h"

#include <algorithm>
#include <cmath>

#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/FilledAnew.h"
#include "game/logic/ui/kit/EmptyScene.h"
#include "game/logic/ui/kit/Guest.h"

namespace {

constexpr int REVEAL_MS = 50, SLIDE_MS = 200, SLIDE_ID = -10, WAIT_ID = -11;
constexpr float SLIDE_FROM = -640;                // beside the list
constexpr float PATIENCE = 1, LONGEST_WAIT = 10;  // seconds: a server that has not answered by then never will

// A mark turns where the first rows will stand.
void showWaiting(Scroll& list, const Ref<RichDisplayer>& none) {
  constexpr float MARK = 96, DEGREES_PER_SECOND = 300;
  const float side = std::min({MARK, list.w(), list.h()}), turning = LONGEST_WAIT - PATIENCE;
  Control* found = list.content().child("waiting");
  Control& mark = found ? *found : list.add<Control>("waiting");
  if (!found) CreateWidgetImagePtr(mark, "zhuanDong");
  mark.setTouches(TOUCH_NONE);
  mark.setSize(side, side);
  mark.setPos((list.w() - side) / 2, (list.h() - side) / 2);
  mark.setVisible(true);
  // With 1 second of patience and 10 as the longest wait it turns for 9 seconds, 2700 degrees in
  // all, and then gives way to the text of the empty list.
  Own<Animation> turn = turnBy(DEGREES_PER_SECOND * turning, turning);
  turn->onEnd = {[&mark, none] {
                   mark.setVisible(false);
                   if (none) none->setVisible(true);
                 },
                 &mark};
  mark.run(std::move(turn), WAIT_ID);
}

void hideWaiting(Scroll& list) {
  // WAIT_ID runs in two places: the delay on the list and the turning on the mark. Both have to
  // stop, or a mark could still appear over rows that have come.
  list.stop(WAIT_ID);
  Control* mark = list.content().child("waiting");
  if (!mark) return;
  mark->stop(WAIT_ID);
  mark->setVisible(false);
}

// In some windows somebody runs in to say that a list is empty.
bool hasSpeaker(const Control& list) {
  const auto speaks = [](const auto& each) { return dynamic_cast<const EmptyScene*>(each.get()); };
  for (const Control* around = list.parent(); around; around = around->parent())
    if (std::ranges::any_of(around->children(), speaks)) return true;
  return false;
}

}  // namespace

void UIScrollList::create(Scroll& scroll, ListShape shape, Build build, Fill fill) {
  scroll_ = &scroll;
  shape_ = shape;
  if (shape_.height) shape_.ownHeights = true;
  build_ = std::move(build);
  fill_ = std::move(fill);
  rows_.clear();
  starts_.clear();
  none_ = shape.none.empty() ? nullptr : &scroll.add<RichDisplayer>("none");
  if (none_) {
    none_->setCentred(true, true);
    none_->setTouches(TOUCH_NONE);
    AddRdContent(*none_, Localize_cns(shape.none), {.defalut_font = "ht_24_cc", .default_color = "navajowhite"});
  }
  if (shape.across) scroll.setAcross(true);
  if (!shape.hasBar) scroll.setBar("");
  scroll.on(SCROLL_CHANGE, {[this] {
              if (revealed_ > 1) stop();  // right at its start a window goes back to where the list stood
              showVisible(scroll_->isShown());
            }});
}

float UIScrollList::startOf(int number) const {
  return shape_.ownHeights ? starts_[size_t(number)] : float(number / shape_.inLine) * pitch();
}

void UIScrollList::refreshScroll(int count, bool isTold) {
  if (!scroll_) return;  // its window is not built
  count_ = count;
  // Nothing is filled here: a stale row gets its new content when it is next shown.
  for (Row& row : rows_) row.filled = false;
  if (shape_.ownHeights) stack();
  // Rounds up, so that a line begun counts whole: 7 cells at 3 in a line make 3 lines.
  const int lines = (count + shape_.inLine - 1) / shape_.inLine;
  const float end = shape_.ownHeights ? starts_.back() : float(lines) * pitch();
  // end includes the gap behind the last line, which must not make a list scroll: 5 rows of 60
  // with gaps of 6 end at 330, yet fit into 324.
  const float length = end - shape_.gap <= seen() ? 0 : end + shape_.below;  // what fits stands still
  scroll_->setContentSize(shape_.across ? Size{length, scroll_->h()} : Size{scroll_->w(), length});
  if (scroll_->offset() > scroll_->longest()) scroll_->setOffset(scroll_->longest());  // a scroll under way goes on
  showVisible();
  // The count is asked first, so an empty refresh leaves the wish for a reveal standing until rows
  // come.
  if (count && std::exchange(reveals_, false) && !isFilledAnew()) startReveal();
  if (none_) none_->setSize(scroll_->w(), scroll_->h());
  if (none_) none_->setVisible(count == 0 && isTold);
  constexpr float WORDS = 40;  // half of what is said in the middle of an empty list
  const float free = count ? scroll_->h() : isTold && !hasSpeaker(*scroll_) ? scroll_->h() / 2 - WORDS : 0;
  if (!shape_.across && shape_.hasGuest)
    seatGuest(scroll_->content(), scroll_->w(), count ? end : 0, count && shape_.talks ? 0 : free);
  hideWaiting(*scroll_);
  if (count > 0 || isTold) return;
  Own<Animation> wait = waitFor(PATIENCE);
  wait->onEnd = {[list = scroll_.get(), none = none_] { showWaiting(*list, none); }, scroll_.get()};
  scroll_->run(std::move(wait), WAIT_ID);
}

// Heights of 50 and 80 with a gap of 6 give 0, 56 and 142, one entry more than there are rows.
// Without a height function each row is made and filled to be measured; showRow reads its start
// from starts_, which the turn before has just added.
void UIScrollList::stack() {
  starts_ = {0};
  for (int i = 0; i < count_; ++i) {
    if (!shape_.height) showRow(i);
    const float height = shape_.height ? shape_.height(i) : rows_[size_t(i)].control->h();
    starts_.push_back(starts_.back() + height + shape_.gap);
  }
}

void UIScrollList::showVisible(bool fills) {
  if (!scroll_) return;
  const float from = scroll_->offset(), to = from + seen();
  int first = 0, last = 0;
  if (shape_.ownHeights) {
    // The row in view at the top is the last one that starts at or before the offset. With starts
    // of 0, 56 and 142, a view from 60 to 100 gives first 1 and last 2, so row 1 alone.
    first = int(std::upper_bound(starts_.begin(), starts_.end(), from) - starts_.begin()) - 1;
    last = int(std::lower_bound(starts_.begin(), starts_.end(), to) - starts_.begin());
  } else {
    first = int(from / pitch()) * shape_.inLine;
    last = int(std::ceil(to / pitch())) * shape_.inLine;
  }
  for (size_t i = 0; i < rows_.size(); ++i)
    if (rows_[i].control && (int(i) >= count_ || int(i) < first || int(i) >= last)) rows_[i].control->setVisible(false);
  // Both ends need the limit: an offset below 0 gives a first of -1, and a view beyond the end
  // reaches past the last record.
  for (int i = std::max(first, 0); i < std::min(last, count_); ++i)
    if ((revealed_ < 0 || i < revealed_) && (fills || (size_t(i) < rows_.size() && rows_[size_t(i)].filled)))
      showRow(i);
}

void UIScrollList::showRow(int number) {
  if (size_t(number) >= rows_.size()) rows_.resize(size_t(number) + 1);
  Row& row = rows_[size_t(number)];
  if (!row.control) {
    Control& made = scroll_->content().add<Control>("row" + std::to_string(number + 1));
    const float beside = float(number % shape_.inLine), spare = scroll_->w() - shape_.row.w * float(shape_.inLine);
    shape_.across ? made.setPos(startOf(number), beside * shape_.row.h)
                  : made.setPos(beside * shape_.row.w + (shape_.centred ? spare / 2 : 0), startOf(number));
    made.setSize(shape_.row.w, shape_.row.h);
    row.control = &made;
    build_(made, row.elems, number);
  }
  if (!row.filled) {
    row.filled = true;
    fill_(row.elems, number);
  }
  // A row above may have changed its height. A slide still under way leads to the old place, so it
  // ends before the row moves.
  if (shape_.ownHeights && row.control->y() != startOf(number)) {
    row.control->finish(SLIDE_ID);
    row.control->setPos(row.control->x(), startOf(number));
  }
  row.control->setVisible(true);
}

// Shows the row even outside the view; the next showVisible hides it again.
Control* UIScrollList::getItemWindow(int number) {
  if (number < 0 || number >= count_) return nullptr;
  showRow(number);
  return rows_[size_t(number)].control.get();
}

void UIScrollList::turnTo(int number) {
  stop();
  const Control* row = getItemWindow(number);
  if (!row) return;
  scroll_->setOffset(shape_.across ? row->offset().x : row->offset().y);
  showVisible();  // also in a list that is hidden yet: nothing else would fill the rows around
}

// Rows left from before are hidden and their slides ended first; from revealed_ = 0 on,
// showVisible holds back those whose turn has not come.
void UIScrollList::startReveal() {
  stop();
  scroll_->setOffset(0);
  for (Row& row : rows_) {
    if (!row.control) continue;
    row.control->finish(SLIDE_ID);
    row.control->setVisible(false);
  }
  revealed_ = 0;
  reveal_.start(REVEAL_MS, {[this] { revealNext(); }}, true);
}

// A row starts every 50 ms and slides for 200, so about four move at once. It ends with the
// records or at the first row that would start below the view.
void UIScrollList::revealNext() {
  const int number = revealed_++;
  if (number >= count_ || startOf(number) >= scroll_->offset() + seen()) return stop();
  showRow(number);
  Control& row = *rows_[size_t(number)].control;
  const Point place = row.offset();
  row.run(moveTo(Point{SLIDE_FROM, place.y}, place, SLIDE_MS / 1000.f), SLIDE_ID);
}

// All are there now; those that still slide go on.
void UIScrollList::stop() {
  reveal_.stop();
  if (becomes(revealed_, -1)) showVisible(scroll_->isShown());
}
