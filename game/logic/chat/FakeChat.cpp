/*
 * Puts made-up lines into the world channel on a timer until stage TO_STAGE has been passed.
 * checkFakeChat starts the timer, and each tick may draw a line, a name and a head and give them
 * to ChannelMrg::makeUp, so nothing is sent to the server. The stock of lines shrinks with use,
 * and the timer stops once it is empty.
 */
#include "game/logic/chat/FakeChat.h"

#include "game/logic/chat/ChannelMrg.h"
#include "game/logic/friend/FriendSystem.h"
#include "rules/Tables.h"

namespace {

constexpr int FROM_STAGE = 1001, TO_STAGE = 1025, EVERY_MS = 60'000;

// A head, and who bears it.
struct BodyChangeConfig {
  int type = 0, bodyId = 0;
  FIELDS(type, bodyId)
};

int anyHead() {
  std::vector<int> heads;
  // Only rows of type 0 or 1 are drawn from; without such rows ANY_HEAD stands in.
  for (const BodyChangeConfig& row : tableRows<BodyChangeConfig>("Chat/BodyChangeConfig.csv"))
    if (row.type == 0 || row.type == 1) heads.push_back(row.bodyId);
  return heads.empty() ? ANY_HEAD : heads[Engine::current().random() % heads.size()];
}

// One of the texts in that column; it may be shorter than the others.
template <class Row>
std::string anyOf(const std::vector<Row>& rows, std::string Row::* column) {
  std::vector<std::string> texts;
  for (const Row& row : rows)
    if (!(row.*column).empty()) texts.push_back(row.*column);
  return texts.empty() ? "" : texts[Engine::current().random() % texts.size()];
}

}  // namespace

FakeChat::FakeChat()
    : lines_(tableRows<FakeChatConfig>("Chat/FakeChatConfig.csv")),
      names_(tableRows<nameConfig>("Chat/nameConfig.csv")) {}

void FakeChat::checkFakeChat() {
  const bool needed = !CampaignSystem::getInstance().isCampaignPass(TO_STAGE);
  // A running timer is left alone, else repeated calls would keep putting off the next line.
  if (needed && !timer_.isLive()) timer_.start(EVERY_MS, &FakeChat::runFakeChat, this);
}

void FakeChat::onPassCampaign(const CampaignFinish& args) {
  if (args.stage == TO_STAGE) timer_.stop();
  // Stages 1001 to 1024 start the timer here; a direct call of checkFakeChat has no lower bound.
  if (args.stage >= FROM_STAGE && args.stage < TO_STAGE) checkFakeChat();
}

// Two minutes of three bring a line, and none comes twice.
void FakeChat::runFakeChat() {
  if (lines_.empty()) return timer_.stop();
  if (Engine::current().random() % 3 == 0 || names_.empty()) return;
  const size_t chosen = Engine::current().random() % lines_.size();
  ChannelMrg::getInstance().makeUp({.channel = WORLD,
                                    .data = lines_[chosen].content,
                                    .name = anyOf(names_, &nameConfig::xing) + anyOf(names_, &nameConfig::nanming),
                                    .body = anyHead()});
  // The used line is gone only from this object; a new FakeChat reads the whole table again.
  lines_.erase(lines_.begin() + long(chosen));
}
