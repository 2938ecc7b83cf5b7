#pragma once

#include "game/logic/ui/kit/ItemIcon.h"

class GemStrip;

// All that there is to say of an item: its picture, its name, the marks of where it belongs, and what it does.
class ItemCard : public Control {
 public:
  explicit ItemCard(std::string name);
  // For `DealItemFrame` alone, which tells the set itself: what is no gear is named plainly and told in larger letters.
  bool isOfDeal = false;
  void show(const Item& item, float most);  // takes the height that this needs; what exceeds the most is scrolled

 protected:
  void placed() override;

 private:
  void showHead(const Item& item);
  void showGifts(const Item& item, const SuitTemplate& suit);
  float stackGifts();
  bool marksFirst_ = false;  // above all else
  Label& strip_;
  RichDisplayer& plate_;  // of a material, below its count
  ItemIcon& icon_;
  Label &name_, &level_, &suit_;
  RichDisplayer &marks_, &details_;
  GemStrip& gems_;
  std::vector<Ref<RichDisplayer>> gifts_;  // of its set, three side by side
};

// What it does, of gear no more than its base value, and in red what keeps the hero from using it. Whoever is about to
// pay for it, or to choose it, reads that last.
std::string purposeText(const Item& item);
std::string purposeText(int entry);
std::string missingText(const Item& item);  // the red lines alone; empty when he can use it

std::string marksText(const ItemRecord& item);  // who wears it, whether it was refined, bought from others, or is bound
std::string wearerOf(const ItemRecord& item);   // "Marble Lion (equipped)"; empty when nobody wears it
std::vector<std::string> GetAttributeImage(const Item& item);  // of its attributes, three at most

// The gems in a piece of equipment, and its empty sockets, in a row.
class GemStrip : public Control {
 public:
  using Control::Control;
  void show(const Item& item);
  static std::vector<int32_t> socketsOf(const Item& item);  // the gem in each, 0 in an empty one
};
