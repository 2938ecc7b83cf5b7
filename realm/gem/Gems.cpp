// Sets gems into gear, takes them out, and joins them into better ones.

#include <algorithm>

#include "game/net/Gem.h"
#include "realm/equip/Workshop.h"
#include "realm/item/Bag.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "rules/PetSlots.h"

namespace realm {
namespace {

// Only so many of a pet's pieces carry gems of one kind.
bool mayBear(const Bag& bag, const ItemRecord& piece, int kind) {
  // Counts the other pieces worn by the same pet that hold this kind. The piece itself is left
  // out, so one that already bears the kind can take another gem of it. A piece counts once,
  // however many such gems it has, and gear not worn by a pet always passes.
  return piece.store != ItemRecord::WORN_BY_PET || std::ranges::count_if(bag.all(), [&](const ItemRecord& other) {
                                                     return other.id != piece.id && other.store == piece.store &&
                                                            other.equip_owner == piece.equip_owner &&
                                                            equipRules().gems.kindsIn(other.gems).contains(kind);
                                                   }) < MAX_USE_GEMTYPE_COUNT;
}

const Gated<C2G_EQUIP_SET_STONE, C2G_EQUIP_STONE_COMPOUNDS, C2G_EQUIP_STONE_COMPOUNDS_ALL> GATE(
    GuideFuncDefine::FIELD_FUNC_SHENSHI);

const Answer SET(+[](Session& session, const C2G_EQUIP_SET_STONE& message) {
  const Bag& bag = session.part<Bag>();
  const ItemRecord *piece = legendPiece(session, message.equipId), *held = session.part<Bag>().find(message.stoneId);
  const GemConfig* gem = held ? equipRules().gems.gem(held->entry) : nullptr;
  // Sockets count from 1. Without a piece there are 0 sockets, so the range check below refuses
  // that case too, and the piece can be used freely after it.
  const int socket = message.stonePos, sockets = piece ? equipRules().socketCount(piece->entry) : 0;
  if (!gem || socket < 1 || socket > sockets) return;
  if (!gem->fits(socket) || equipRules().socketLock(piece->piece(), socket).closed)
    return session.result(RESULT_GEM_MISFIT);
  if (!mayBear(bag, *piece, gem->kind)) return session.result(RESULT_PET_GEMS, {std::to_string(MAX_USE_GEMTYPE_COUNT)});

  const size_t place = size_t(socket - 1);
  // The stored gems may be fewer than the sockets; a missing place is an empty socket, like a 0.
  const int old = place < piece->gems.size() ? piece->gems[place] : 0;
  if (old == gem->entry) return session.result(RESULT_GEM_SAME);  // he would pay for nothing
  const Cost cost{.diamonds = old ? OffRmbGold : 0, .materials = {{gem->entry, 1}}};
  const auto set = [&](ItemRecord& changed) {
    // Fills the skipped places with 0: a gem for socket 3 of a piece that stores only one turns
    // [a] into [a, 0, b].
    changed.gems.resize(size_t(sockets));
    changed.gems[place] = gem->entry;
  };
  // The former gem was noted before the work overwrites it, and is handed back only once the work
  // has succeeded.
  if (doWork(session, message.equipId, cost, set) && old) gain(session, old, 1);
});

// Takes the gems out of the wanted sockets: all for their price, or none.
void takeOut(Session& session, int64_t id, const std::function<bool(int socket)>& wanted) {
  const ItemRecord* piece = legendPiece(session, id);
  if (!piece) return;
  std::vector<int32_t> left = piece->gems, out;
  // Works on a copy: each wanted gem moves to the list of those taken out and leaves a 0, so the
  // others keep their sockets. Three gems cost three times OffRmbGold, and if the work fails, the
  // piece still has them all.
  for (size_t place = 0; place < left.size(); ++place)
    if (left[place] && wanted(int(place) + 1)) out.push_back(std::exchange(left[place], 0));
  if (out.empty()) return;
  const Cost cost{.diamonds = OffRmbGold * int64_t(out.size())};
  if (!doWork(session, id, cost, [&left](ItemRecord& changed) { changed.gems = left; })) return;
  for (const int gem : out) gain(session, gem, 1);
}

const Answer TAKE_OUT(+[](Session& session, const C2G_EQUIP_OFF_STONE& message) {
  takeOut(session, message.equipId, [&](int socket) { return socket == message.stonePos; });
});
const Answer TAKE_OUT_ALL(+[](Session& session, const C2G_EQUIP_OFF_STONE_ALL& message) {
  takeOut(session, message.equipId, [](int) { return true; });
});

// Without luck the coins are gone, and one of the gems. Never tries more often than the player was asked about.
void join(Session& session, int source, bool all) {
  const StoneCompounds* row = valueAt(equipRules().gems.compounds, source);
  if (!row) return;
  const Bag& bag = session.part<Bag>();
  const auto held = [&bag](int entry) { return bag.count(entry); };
  // Offers the coins for just one try, so that this tests the materials alone. Lack of coins is
  // left to the payment below.
  if (!row->tries(row->funds, held)) return session.result(RESULT_ITEM_LACKING);
  // At least 1, so that a hero with too few coins for a single try still gets as far as the
  // payment.
  const int tries = all ? std::max(1, row->tries(bag.money(COINS), held)) : 1;
  int made = 0;
  // The roll is 0 to 99, so a rate of 30 succeeds on 0 to 29.
  for (int i = 0; i < tries; ++i) made += int(session.realm.random() % 100) < row->rate;
  const int broken = tries - made;
  // Coins are due for every try, lucky or not, and are paid before any gem is touched. With 5
  // tries of which 3 succeed, he pays 5 times the funds, gives the materials of 3 and 2 more
  // source gems, and gains 3 better ones.
  if (!pay(session, {.coins = int64_t(tries) * row->funds})) return;
  for (const Prize& item : row->material) takeOf(session, item.entry, item.count * made);
  takeOf(session, source, broken);
  gain(session, row->entryId, made);
  if (broken) session.result(all ? RESULT_GEMS_BROKE : RESULT_GEM_BROKE, {std::to_string(broken)});
}

const Answer JOIN(+[](Session& session, const C2G_EQUIP_STONE_COMPOUNDS& message) {
  join(session, message.entryId, false);
});
const Answer JOIN_ALL(+[](Session& session, const C2G_EQUIP_STONE_COMPOUNDS_ALL& message) {
  join(session, message.entryId, true);
});

// Loose gems are ordinary items, so the sample fills the Bag.
const Sample GEMS(
    +[](Bag& bag) {
      for (const auto& [entry, count] : std::map<int, int>{
               {61002, 12}, {62101, 6}, {62102, 2}, {62201, 9}, {62303, 3}, {62401, 4}, {63301, 2}, {63401, 1}})
        bag.put(entry, count);
    },
    "gems");

}  // namespace
}  // namespace realm
