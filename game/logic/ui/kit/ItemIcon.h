#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "engine/gui/Controls.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "rules/Prize.h"

using namespace engine;

// The picture of an item in the frame of its quality, with its star. A tap tells about the item. A pet is shown too: it
// may be a prize.
class ItemIcon : public Button {
 public:
  explicit ItemIcon(std::string name);
  void show(const Item& item);
  void show(int entry, int quality = 0);  // of that kind; the quality is its own unless another is named
  void show(const Prize& prize);          // with its count, when there are several
  void showStars(int stars);              // also none
  void hideStars();                       // until another item is shown: words beside it tell
  void clear(const std::string& image = {}, const std::string& frame = "kuang_1");  // it holds no item
  void setCount(const std::string& count);
  void onTap(Handler<Point> tap) { onTap_ = std::move(tap); }  // in place of telling about the item
  int entry() const { return entry_; }
  const std::string& frame() const { return frame_; }
  bool isFramed = true;         // else the frame is a control of its own
  const char* plainFrame = "";  // whatever its quality
  const char* slot = "";        // in which it lies
  void paint(std::vector<Sprite>& to) override;

 protected:
  void placed() override;
  void clicked() override;
  virtual void tapped(Point at);
  const Item* shown() const { return ItemSystem::getInstance().find(id_); }  // one of the hero's; else nothing

 private:
  int entry_ = 0, quality_ = 0;
  int64_t id_ = 0;
  Handler<Point> onTap_;
  std::string frame_;
  Label& count_;
  Label& star_;
};

void showWithCount(ItemIcon& icon, const Prize& prize);  // a single one is "x1"
void showItemName(Control& title, const Item& item);     // in the colour of its quality
void showItemName(Control& title, int entry);            // below an icon: a long one must not run into that beside it

// A price in items: what the hero has and needs of one, in a line below it. A tap tells about the item, or where to get
// it when it is short and the player may leave for it.
class CostTile : public ItemIcon {
 public:
  explicit CostTile(std::string name);
  // Any quality pays; the way to more leads to the one that is named, as soon as there is none of it.
  void setCost(int entry, int needed, int quality = 0);
  bool isEnough() const;
  WhyNot refusal() const;                                  // while it is short
  float bottom() const { return line_.place().bottom(); }  // of that line, from its own top
  bool mayLeave = true;
  void lead() const;                             // to more of it
  std::optional<std::vector<std::string>> back;  // the windows that return from there; else all that are shown then
  // When a touch leads to more of the item: while there is not enough, or only while there is none. Else it tells about
  // the item; with the last two it does nothing.
  enum class Leads { Short, ShortAlone, WithoutAny } leads = Leads::Short;
  bool isBrief = false;  // what is there is not counted beside what it takes: many stand in a row
  enum class Tells { Held, Needed, Nothing } tells = Tells::Held;  // the number whose colour says if it is enough
  const char *countFont = "ht_18_cc_stroke", *enough = "lime", *lacking = "red";  // with its size, like "red_33"

 protected:
  void placed() override;
  void tapped(Point at) override;

 private:
  void fitLine();
  int needed_ = 0, quality_ = 0;
  RichDisplayer& line_;
};
