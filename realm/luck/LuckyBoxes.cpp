// The lucky boxes: each stands for something rare. Every opening brings something, and the last one surely that.

#include "realm/Corrected.h"
#include "realm/item/Bag.h"
#include "realm/luck/Luck.h"

namespace realm {
namespace {

// Seconds that luckWinners is given as the pace of the winners in RECORD.
constexpr int ANOTHER_WINS = 1500;  // seconds

struct Opened {
  static constexpr auto NAME = "luckyBoxes";
  struct Box {
    int32_t index = 0, times = 0;
    int64_t coolTime = 0;
    FIELDS(index, times, coolTime)
  };
  std::vector<Box> boxes;
  FIELDS(boxes)

  Box& box(int index) {
    // A box without a record gets one here. The reference points into the vector, so a later call
    // that adds another box may leave it dangling.
    Box* box = findBy(boxes, &Box::index, index);
    return box ? *box : boxes.emplace_back(Box{.index = index});
  }
};

const Corrected RESTS(+[](Opened& opened, int64_t now) {
  for (Opened::Box& box : opened.boxes)
    if (const LuckyBox* row = findBy(luckyBoxes(), &LuckyBox::index, box.index))
      noLater(box.coolTime, now + row->rest * 60);
});

void sendBoxes(Session& session) {
  G2C_LUCKY_CANDY_QUERY answer;
  for (const LuckyBox& row : luckyBoxes()) {
    const Opened::Box& box = session.part<Opened>().box(row.index);
    answer.info.push_back({row.index, row.entry, row.price, box.times, row.times, box.coolTime});
  }
  session.send(answer);
}

const Asked<C2G_LUCKY_CANDY_QUERY> QUERY(&sendBoxes);

// At which opening somebody has found that prize: each has its chance, and the last one surely holds it.
int32_t openings(const LuckPrize& prize, std::mt19937& dice) {
  // The row is used unchecked, so the prizes must be made of the entries of luckyBoxes(), as
  // RECORD makes them.
  const LuckyBox& box = *findBy(luckyBoxes(), &LuckyBox::entry, prize.entry);
  // With a chance of 20 and 10 times, a roll from 20 to 99 moves on to the next opening, and the
  // tenth ends the loop without a roll.
  int times = 1;
  while (times < box.times && int(dice() % 100) >= box.chance) ++times;
  return times;
}

const Answer RECORD(+[](Session& session, const C2G_LUCKY_CANDY_RECORD&) {
  std::vector<LuckPrize> prizes;
  // Boxes that hold out longer weigh less: 10 openings give a weight of 11, and 50 give 3. The 1
  // keeps the weight above zero when times is over 100.
  for (const LuckyBox& row : luckyBoxes()) prizes.push_back({.entry = row.entry, .weight = 100 / row.times + 1});
  auto winners = luckWinners(session, LUCKY_BOXES, prizes, ANOTHER_WINS, &openings);
  std::ranges::reverse(winners);
  session.send(G2C_LUCKY_CANDY_RECORD{std::move(winners)});
});

const Answer OPEN(+[](Session& session, const C2G_LUCKY_CANDY_LOTTERY& message) {
  const LuckyBox* row = findBy(luckyBoxes(), &LuckyBox::index, message.index);
  if (!row || !mayDraw(session, LUCKY_BOXES)) return;
  Opened::Box& box = session.part<Opened>().box(row->index);
  if (session.realm.now() < box.coolTime) return session.result(RESULT_LUCK_LATER);
  if (!pay(session, {.diamonds = row->price})) return;
  ++box.times;
  // The count already holds this opening, so with 10 in the row the tenth one brings the rare
  // thing without a roll.
  const bool isIt = box.times >= row->times || int(session.realm.random() % 100) < row->chance;
  const std::vector<Prize> drawn = isIt ? std::vector<Prize>{{row->entry}} : drawFrom(session, LUCKY_BOXES);
  if (isIt) {
    // This must come before the reset below, which would leave 0 openings to note.
    noteWinner(session, LUCKY_BOXES, drawn.front(), box.times);
    box = {row->index, 0, session.realm.now() + row->rest * 60};
  }
  session.send(G2C_LUCKY_CANDY_LOTTERY{drawn.front()});
  keepDrawn(session, drawn);
  sendBoxes(session);
});

}  // namespace
}  // namespace realm
