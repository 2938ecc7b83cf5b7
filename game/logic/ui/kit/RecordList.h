#pragma once

#include "game/logic/ui/WndContent.h"
#include "game/logic/ui/kit/UIScrollList.h"

// How a list hands its records to its window. One that holds items by a Ref skips those that have gone.
template <class Record>
struct ListedAs {
  using Type = Record;
  static const Record* get(const Record& record) { return &record; }
};
template <class T>
struct ListedAs<Ref<T>> {
  using Type = T;
  static const T* get(const Ref<T>& record) { return record.get(); }
};

// A list of records in a scroll widget. A table builds a row, a function of the window fills it with its record, and a
// touch of a control in a row calls with the record that the row shows:
//
//   players.create(elem<Scroll>("scroll"), {.row = {580, 110}}, {label("name", ...), button("choose", ...)},
//                  {&Wnd::fill, this});
//   players.on("choose", {&Wnd::choose, this});
//   players.show(friends);
template <class Record>
class RecordList {
 public:
  using Listed = typename ListedAs<Record>::Type;
  using Fill = Handler<ElemList&, const Listed&>;
  using Hear = Handler<const Listed&>;

  void create(Scroll& scroll, ListShape shape, ElemTable row, Fill fill) {
    row_ = std::move(row);
    heard_.clear();
    fill_ = std::move(fill);
    list_.create(
        scroll, shape, [this](Control& cell, ElemList& elems, int number) { build(cell, elems, number); },
        [this](ElemList& elems, int number) {
          if (const Listed* record = at(number)) fill_(elems, *record);
        });
  }

  // An empty name stands for the whole row, here and in the row's elements; that of a repeated one for all of them.
  void on(std::string control, Hear hear, GuiEvent event = MOUSE_UP) {
    heard_.push_back({std::move(control), std::move(hear), event});
  }

  void show(std::vector<Record> records) {
    records_ = std::move(records);
    refresh();
  }
  // Shows another list than before: from the top, one row sliding in after the other.
  void showAnew(std::vector<Record> records) {
    list_.reveal();
    show(std::move(records));
  }
  void refresh() {
    const auto* window = dynamic_cast<const WndContent*>(fill_.object());
    list_.refreshScroll(int(records_.size()), !window || window->isTold());
  }
  const std::vector<Record>& records() const { return records_; }
  Point touchedAt() const { return touchedAt_; }       // on the screen, for the call under way
  size_t touchedCell() const { return touchedCell_; }  // of several that are equal, likewise
  UIScrollList& rows() { return list_; }

 private:
  const Listed* at(int number) const {
    return size_t(number) < records_.size() ? ListedAs<Record>::get(records_[size_t(number)]) : nullptr;
  }

  void build(Control& cell, ElemList& elems, int number) {
    elems.set("", cell);
    CreateElem(row_, cell, elems, fill_.object());
    for (const auto& [name, hear, event] : heard_) {
      const auto listen = [&](Control& control, size_t which) {
        control.on(event, {[this, number, which, hear = hear](const GuiArgs& args) {
                             touchedAt_ = args.at;
                             touchedCell_ = which;
                             const Record kept = records_.at(size_t(number));  // the call may change the list
                             if (const Listed* record = ListedAs<Record>::get(kept)) hear(*record);
                           },
                           &cell});
      };
      const auto each = [&](size_t i) { return elems.find(name + std::to_string(i + 1)); };
      if (!each(0)) listen(elems.get(name), 0);
      for (size_t i = 0; each(i); ++i) listen(*each(i), i);
    }
  }

  std::vector<Record> records_;
  ElemTable row_;
  Fill fill_;
  struct Heard {
    std::string control;
    Hear hear;
    GuiEvent event;
  };
  std::vector<Heard> heard_;
  Point touchedAt_;
  size_t touchedCell_ = 0;
  UIScrollList list_;
};
