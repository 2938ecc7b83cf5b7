/*
 * Records gains and losses with bounded memory: the latest moves stay single, and older ones are
 * folded into one sum per entry, so totals over both remain complete.
 */
#include "realm/item/Ledger.h"

#include <filesystem>

#include "engine/core/Find.h"

namespace realm {

void Ledger::note(int entry, int64_t gained, const Why& why) {
  if (!gained) return;
  const std::string feature = std::filesystem::path(why.file_name()).stem().string();
  // Only neighbouring moves merge: +5 and then -2 of one entry from one feature become +3.
  if (!moves.empty() && moves.back().entry == entry && moves.back().why == feature) {
    moves.back().gained += gained;
    return;
  }
  moves.push_back({entry, gained, feature});
  if (moves.size() <= KEPT) return;
  // A reference into `moves`, so the erasing has to come last.
  const Move& oldest = moves.front();
  if (Sum* sum = engine::findBy(earlier, &Sum::entry, oldest.entry))
    sum->gained += oldest.gained;
  else
    earlier.push_back({oldest.entry, oldest.gained});
  std::erase_if(earlier, [](const Sum& sum) { return sum.gained == 0; });
  moves.erase(moves.begin());
}

std::map<int, int64_t> Ledger::sums() const {
  std::map<int, int64_t> sums;
  for (const Sum& sum : earlier) sums[sum.entry] += sum.gained;
  for (const Move& move : moves) sums[move.entry] += move.gained;
  std::erase_if(sums, [](const auto& sum) { return sum.second == 0; });
  return sums;
}

}  // namespace realm
