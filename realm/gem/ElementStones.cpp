// Element stones: fed, raised, set into legend weapons, and taken apart.

#include "realm/gem/ElementStones.h"

#include <algorithm>

#include "game/net/ElemGem.h"
#include "realm/equip/Workshop.h"
#include "realm/item/Bag.h"
#include "realm/item/Prizes.h"
#include "realm/role/Functions.h"
#include "rules/ElementStones.h"
#include "rules/Tables.h"

namespace realm {
namespace {

struct ElementStones {
  static constexpr auto NAME = "elementStones";
  std::vector<ElemGem> stones;
  FIELDS(stones)
};

const ElemGemRef* refOf(const ElemGem& stone) {
  static const auto levels = rowsBy(&ElemGemRef::level, tableRows<ElemGemRef>("Gem/elementLevels.csv"));
  return valueAt(levels, stone.level);
}

// A stone whose weapon has left the hero stays with him.
std::vector<ElemGem>& stonesOf(Session& session) {
  std::vector<ElemGem>& stones = session.part<ElementStones>().stones;
  // Runs on every access through here, so the handlers below see a stone as free once its weapon
  // is gone. The chained assignment clears equipId and inlay together; they must not disagree.
  for (ElemGem& stone : stones)
    if (stone.inlay && !session.part<Bag>().find(stone.equipId)) stone.inlay = int32_t(stone.equipId = 0);
  return stones;
}
// The pointer leads into the hero's own vector, so changes through it are kept, but it does not
// outlive adding or erasing a stone.
ElemGem* find(Session& session, const std::string& uId) { return findBy(stonesOf(session), &ElemGem::uId, uId); }
void tell(Session& session) { session.send(G2C_ITEM_ELEMENT_STONE_INFO{stonesOf(session)}); }
const Welcome STONES(&tell);  // a weapon is worth more with one

const Gated<C2G_ITEM_ELEMENT_STONE_FEED, C2G_ITEM_ELEMENT_STONE_INLAY, C2G_ITEM_ELEMENT_STONE_LEVEL_UP,
            C2G_ITEM_ELEMENT_STONE_SPLIT>
    GATE(GuideFuncDefine::FIELD_FUNC_ELEMENT);

const Asked<C2G_ITEM_ELEMENT_STONE_INFO> INFO(&tell);

const Answer INLAY(+[](Session& session, const C2G_ITEM_ELEMENT_STONE_INLAY& message) {
  ElemGem* stone = find(session, message.uId);
  const ItemRecord* weapon = legendPiece(session, message.equipId);
  if (!stone || stone->inlay || !weapon || itemTemplates().at(weapon->entry).type != ITEM_TYPE_WEAPON ||
      equipRules().legend(weapon->entry)->equipStar < Precious)
    return;
  const ElemGemRef& ref = *refOf(*stone);
  // The inlayItem list mixes coins with materials, so it is split into the two halves of a cost.
  // Paying comes after all checks and before any change: when it fails, both the new stone and the
  // one already in the weapon stay as they were.
  if (!pay(session, {.coins = amountOf(ref.inlayItem, COINS), .materials = withoutMoney(ref.inlayItem)})) return;
  // A weapon holds one stone, and the former one goes back to the hero unharmed. This must come
  // before the new stone is linked, or the loop would release that one as well.
  for (ElemGem& other : stonesOf(session))
    if (other.equipId == message.equipId) other.inlay = int32_t(other.equipId = 0);
  stone->inlay = 1;
  stone->equipId = message.equipId;
  tell(session);
});

const Answer REMOVE(+[](Session& session, const C2G_ITEM_ELEMENT_STONE_REMOVE& message) {
  ElemGem* stone = find(session, message.elemGemId);
  if (!stone || !stone->inlay) return;
  // Taking a stone out costs nothing, and it keeps its level and experience.
  stone->inlay = int32_t(stone->equipId = 0);
  tell(session);
});

const Answer FEED(+[](Session& session, const C2G_ITEM_ELEMENT_STONE_FEED& message) {
  ElemGem* stone = find(session, message.uId);
  const ElemGemRef* ref = stone ? refOf(*stone) : nullptr;
  // A stone that has reached the limit must be raised before it eats again. At a level whose limit
  // is 0 this refuses all food, as experience starts at 0.
  if (!ref || stone->inlay || stone->exp >= ref->valueLimit || message.itemList.empty()) return;
  const std::vector<Prize> food = ref->addValue;
  int pieces = 0, gained = 0;
  std::vector<Prize> taken;
  for (const auto& item : message.itemList) {
    const Prize* eaten = findBy(food, &Prize::entry, item.entry);
    // Each count is checked before it is added, so the sum stays below twice MOST_FED and cannot
    // overflow. An entry listed twice counts twice towards the limit. Nothing has been paid yet,
    // so one bad item refuses the whole meal without loss.
    if (!eaten || item.count < 1 || item.count > MOST_FED || (pieces += item.count) > MOST_FED) return;
    gained += eaten->count * item.count;
    taken.push_back({item.entry, item.count});
  }
  if (!pay(session, {.coins = ref->feedNeedGold, .materials = taken})) return;
  stone->exp += gained;
  tell(session);
});

const Answer LEVEL_UP(+[](Session& session, const C2G_ITEM_ELEMENT_STONE_LEVEL_UP& message) {
  ElemGem* stone = find(session, message.uId);
  const ElemGemRef* ref = stone ? refOf(*stone) : nullptr;
  // A limit of 0 marks a level from which a stone cannot be raised.
  if (!ref || !ref->valueLimit || stone->exp < ref->valueLimit) return;
  if (!pay(session, {.coins = ref->coins(), .materials = ref->material()})) return;
  // Feeding may overshoot the limit, and the rest carries over: with a limit of 100, a stone at
  // 120 starts its next level with 20.
  stone->exp -= ref->valueLimit;
  ++stone->level;
  tell(session);
});

// Nobody knows what lies in a raw element before it is opened.
const ItemAction OPEN("elementStone", [](Session& session, const ItemTemplate&, int64_t id, int count) {
  // Grouping the rows by subType counts the kinds, not the rows. The draw below gives 1 to KINDS,
  // so the table has to number its kinds from 1 without gaps.
  static const int KINDS =
      int(rowsBy(&ElemGemAttr::subType, tableRows<ElemGemAttr>("Gem/ElemGemAttrConfig.csv")).size());
  std::vector<ElemGem>& stones = stonesOf(session);
  // Counts afresh at each call, because the vector grows while stones are being opened. An element
  // over its limit has room 0, so it takes nothing from the room of the others.
  const auto roomFor = [&stones](int element) {
    return std::max(0, opElementStone::carryLimit - int(std::ranges::count(stones, element, &ElemGem::type)));
  };
  int room = 0;
  for (int element = 1; element <= ELEMENTS; ++element) room += roomFor(element);
  // All or nothing, before anything is spent: with room for 3 stones, opening 4 is refused and the
  // hero is told 3.
  if (count > room) return session.result(RESULT_ELEMENT_STONES_FULL, {std::to_string(room)});
  if (!spend(session, id, count)) return;
  const auto oneOf = [&](int kinds) { return 1 + int(session.realm.random() % unsigned(kinds)); };
  for (int i = 0; i < count; ++i) {
    // Rebuilt for each stone, since the one before may have filled its element. The check of the
    // total room ensures that it is never empty here, which the draw needs: it divides by the
    // size. If only elements 2 and 3 are open, a draw of 2 picks index 1, element 3.
    std::vector<int> open;  // the elements of which he can have more
    for (int element = 1; element <= ELEMENTS; ++element)
      if (roomFor(element)) open.push_back(element);
    stones.push_back({.uId = "raw" + std::to_string(session.part<Bag>().newId()),
                      .type = open[size_t(oneOf(int(open.size())) - 1)],
                      .subType = oneOf(KINDS)});
  }
  tell(session);
  session.result(RESULT_ELEMENT_STONES, {std::to_string(count)});
});

const Answer SPLIT(+[](Session& session, const C2G_ITEM_ELEMENT_STONE_SPLIT& message) {
  std::map<int, int> back;
  // The predicate also collects the refund, which works because erase_if asks it exactly once for
  // each stone. Stones set in a weapon and unknown ids are passed over. The refund depends on the
  // level alone, and the map merges equal items into one prize.
  std::erase_if(stonesOf(session), [&](const ElemGem& stone) {
    if (stone.inlay || !contains(message.uIdList, stone.uId)) return false;
    for (const Prize& item : refOf(stone)->splitList) back[item.entry] += item.count;
    return true;
  });
  std::vector<Prize> prizes;
  for (const auto& [entry, count] : back) prizes.push_back({entry, count});
  award(session, prizes);
  tell(session);
});

const Sample SAMPLE(+[](ElementStones& own) {
  // The first stone has level 10, and the step of 5 modulo 9 scatters the others over 1 to 9: the
  // second gets 6, the third 2, and the seventh 4 with some experience.
  for (int i = 0; i < 14; ++i)
    own.stones.push_back({.uId = std::to_string(7001 + i),
                          .type = i % ELEMENTS + 1,
                          .subType = i / ELEMENTS + 1,
                          .level = i ? 1 + i * 5 % 9 : 10,
                          .exp = i == 6 ? 10 : 0});
});

}  // namespace

// Without a stone, or without a row for its kind and level, the bonuses stay empty.
Bonuses elementValues(Session& session, int64_t weapon) {
  static const auto effects =
      rowsBy(&ElemGemAttr::subType, &ElemGemAttr::level, tableRows<ElemGemAttr>("Gem/ElemGemAttrConfig.csv"));
  Bonuses values;
  const ElemGem* stone = elementStoneIn(session, weapon);
  if (const ElemGemAttr* row = stone ? valueAt(effects, stone->subType, stone->level) : nullptr)
    add(values, row->effects);
  return values;
}

// The result points into the hero's stones, so use it before any are added or erased.
const ElemGem* elementStoneIn(Session& session, int64_t weapon) {
  const auto& stones = stonesOf(session);
  const auto found =
      std::ranges::find_if(stones, [weapon](const ElemGem& stone) { return stone.inlay && stone.equipId == weapon; });
  return found == stones.end() ? nullptr : &*found;
}

// Reads the stones directly, not through stonesOf: if the old weapon has already left the bag,
// stonesOf would release the stone before it could move. The new weapon must be in the bag by the
// next call of stonesOf, or the stone comes loose.
void moveElementStone(Session& session, int64_t from, int64_t to) {
  for (ElemGem& stone : session.part<ElementStones>().stones)
    if (stone.inlay && stone.equipId == from) stone.equipId = to;
}

}  // namespace realm
