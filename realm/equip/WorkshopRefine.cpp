// Gives gear other extra words. They wait on the piece until the player takes or drops them.

#include "game/net/Equip.h"
#include "realm/equip/Workshop.h"
#include "realm/item/Bag.h"
#include "realm/role/Functions.h"

namespace realm {
namespace {

const Gated<C2G_EQUIP_XI_LIAN> GATE(GuideFuncDefine::FIELD_FUNC_REFINE);

const Answer REFINE(+[](Session& session, const C2G_EQUIP_XI_LIAN& message) {
  const ItemRecord* piece = legendPiece(session, message.itemId);
  // Words still on offer block another refining, so an offer that was paid for is not rolled over.
  if (!piece || !piece->equip_build.rebuild_value.empty()) return;
  std::vector<int> locked;
  // Walks the words of the piece rather than the list sent, so locks for words it does not have
  // are ignored and do not raise the price.
  for (const RolledWord& word : piece->equip_build.wordTable)
    if (contains(message.lockList, appendValueField(word.slot))) locked.push_back(word.slot);
  // With all words locked there is nothing left to roll. A piece without words stops here too, as
  // 0 equals 0.
  if (locked.size() == piece->equip_build.wordTable.size()) return;

  const WorkPrice* price = equipRules().refinePrice(piece->entry);
  if (!price) return;
  // Depends on both the number of locked words and the lock items in the bag; what it yields is
  // split into diamonds and items for the one cost.
  const LockPrice locks = EquipRules::lockPrice(int(locked.size()), session.part<Bag>().count(WORD_LOCK));
  Cost cost{.coins = price->funds, .diamonds = locks.diamonds, .materials = price->material};
  if (locks.items) cost.materials.push_back({WORD_LOCK, locks.items});
  const bool blessed = addWater(session, message.holyWaterId, SHENGSHUI, cost);
  const auto roll = [&](ItemRecord& refined) {
    refined.equip_build.rebuild_value =
        equipRules().rollWords(refined.entry, locked, blessed, session.realm.random.row());
  };
  if (doWork(session, message.itemId, cost, roll)) countWork(session, "NCXL");
});

const Answer KEEP(+[](Session& session, const C2G_EQUIP_XI_LIAN_CHOOSE& message) {
  doWork(session, message.equipUID, {}, [&](ItemRecord& piece) {
    EquipBuild& build = piece.equip_build;
    const bool isChoice = build.offersChoice();
    // The offer is emptied before the loop, so it is gone even if the player's choice matches none
    // of its words.
    for (const RolledWord& word : std::exchange(build.rebuild_value, {})) {
      if (isChoice && word.attribute != message.index) continue;
      *findBy(build.wordTable, &RolledWord::slot, word.slot) = word;
      // Remembers the slot of the word taken; with several words the last one counts. Advancing
      // the piece resets it.
      build.rebuild_index = appendValueField(word.slot);
    }
  });
});

const Answer DROP(+[](Session& session, const C2G_EQUIP_XI_LIAN_CANCEL& message) {
  doWork(session, message.equipUID, {}, [](ItemRecord& piece) { piece.equip_build.rebuild_value.clear(); });
});

}  // namespace
}  // namespace realm
