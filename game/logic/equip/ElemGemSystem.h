#pragma once

#include <map>

#include "game/logic/role/Account.h"
#include "game/net/ElemGem.h"
#include "launch/framework/EventManager.h"
#include "rules/ElementStones.h"

struct Item;

inline constexpr Event<NoArgs> ELEM_GEM_INFO_LIST{"ELEM_GEM_INFO_LIST"};

// The hero's element stones.
class ElemGemSystem : public OfAccount<ElemGemSystem> {
 public:
  ElemGemSystem();
  static void ask();                       // ELEM_GEM_INFO_LIST follows
  bool isTold() const { return isTold_; }  // until then nobody knows which he has
  const std::map<std::string, ElemGem>& getElemGemList() const { return stones_; }
  const ElemGem* getElemGemInfo(const std::string& uId) const { return valueAt(stones_, uId); }
  const ElemGem* stoneIn(int64_t weapon) const;
  std::vector<ElemGem> ofElement(int type) const;  // the best first

  const ElemGemRef* getElemGemRef(const ElemGem& stone) const { return valueAt(levels_, stone.level); }
  const ElemGemAttr* effect(int subType, int level) const { return valueAt(effects_, subType, level); }
  int getElemGemMaxLevel() const { return levels_.rbegin()->first; }  // of every element
  bool isFull(const ElemGem& stone) const { return stone.level >= getElemGemMaxLevel(); }

  bool hasRoom() const;
  bool canFindMore() const;  // in the raw elements of his bag

  void receive(const std::vector<ElemGem>& stones);

 private:
  bool isTold_ = false;
  std::map<std::string, ElemGem> stones_;
  std::map<int, ElemGemRef> levels_;
  std::map<int, std::map<int, ElemGemAttr>> effects_;
};

std::string getElemGemIcon(const ElemGem& stone);
std::string getElemGemName(const ElemGem& stone);  // begins with the blank that it needs behind a level
std::string elemGemTitle(const ElemGem& stone);    // with its level
bool holdsElemGem(const Item& piece);              // whether a stone can be set into it
