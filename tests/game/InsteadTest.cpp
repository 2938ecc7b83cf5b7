#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <set>

#include "engine/core/Format.h"
#include "engine/files/DataFolder.h"
#include "launch/framework/net/MessageFactory.h"
#include "realm/item/Bag.h"
#include "realm/role/Hero.h"
#include "story/Changes.h"
#include "story/Player.h"
#include "story/Story.h"
#include "story/Word.h"
#include "tests/Branch.h"
#include "tests/TestFolder.h"

// What a player might have done instead. At each question of a story he says no; what he has ordered he orders until
// his client refuses, and then tells the realm himself; and he lies to it. Each of that happens in a branch, a copy of
// the whole program, and the story goes on as if nothing had been.

namespace {

namespace fs = std::filesystem;
using engine::Value, story::Failure, story::Player;
using Order = Player::Sent;

// Whoever says no may order these: both buttons of their questions do something.
const std::set<std::string> CHOICES{"C2G_EQUIP_CAST_CANCEL", "C2G_FIGHT_ENTER_CAMPAIGN"};
// The realm may take these although the client refuses them: there something has yet to be written, chosen or answered,
// or what was bought is not offered again before it ends.
const std::set<std::string> REFUSED_BY_THE_CLIENT{"C2G_FIGHT_ENTER_CAMPAIGN", "C2G_ITEM_ELEMENT_STONE_FEED", "C2G_PAY",
                                                  "C2G_SPACE_LEAVE_MESSAGE"};

// Whatever the branch writes, the story has its folder back.
std::string branch(const std::string& folder, const std::function<void()>& play) {
  const TestFolder kept;
  fs::copy(folder, kept.path, fs::copy_options::recursive);
  const std::string said = ::branch(play);
  fs::remove_all(folder);
  fs::copy(kept.path, folder, fs::copy_options::recursive);
  return said;
}

MessageBase& messageOf(const Order& order) { return *MessageFactory::getInstance().getMessage(order.name); }

const Order* ordered(const Player& player) {
  const auto order = std::ranges::find_if(player.sent, [](const Order& sent) { return messageOf(sent).isOrder(); });
  return order == player.sent.end() ? nullptr : &*order;
}

void sayNo(Player& player) {
  player.wait(0.6);  // a hasty no would not count
  try {
    player.press("ConfirmFrame/cancel");
  } catch (const Failure&) {  // he is asked something else first
    return;
  }
  player.wait(2);
  if (const Order* order = ordered(player); order && !CHOICES.contains(order->name))
    throw Failure("whoever says no orders " + order->name + " " + writeJson(order->fields));
}

// Gives the realm an order, whatever the player's client thinks of it.
void tellRealm(Player& player, const Order& order) {
  const auto self = std::ranges::find(player.realm.players, player.accountName, &realm::Session::name);
  if (self == player.realm.players.end()) return;
  MessageBase& message = messageOf(order);
  message.setFields(order.fields);
  engine::NetPackWriter writer;
  writer.WriteUShort(message.messageId);
  message.pack(writer);
  player.realm.receive(**self, writer.body());
}

// He taps there until his client refuses for good, and not only for a moment. False: he cannot try.
bool isRefused(Player& player, const std::string& button) {
  constexpr int MOST = 12, PAUSE = 6;
  for (int i = 0, refusals = 0; i < MOST; ++i) {
    const engine::Control& there = player.control(button);
    if (!there.parent()->isShown()) return false;  // he would have to come back first
    player.sent.clear();
    if (there.isShown() && there.isEnabled()) player.press(button);
    if (player.isShown("ConfirmFrame")) player.press("ConfirmFrame/ok");
    player.wait(1);
    refusals = ordered(player) ? 0 : refusals + 1;
    if (refusals == 2) return true;
    if (refusals) player.wait(PAUSE);
  }
  return false;
}

void insist(Player& player, Order order, const std::string& button) {
  try {
    if (!isRefused(player, button)) return;
  } catch (const Failure&) {  // something else lies there now
    return;
  }
  const Value before = player.realm.written();
  tellRealm(player, order);
  auto changed = story::changes(before, player.realm.written());
  std::erase_if(changed, [](const std::string& what) { return what.ends_with("Time"); });  // it has reckoned until now
  if (!changed.empty())
    throw Failure("the client refuses " + order.name + " " + writeJson(order.fields) + ", and the realm changes " +
                  *changed.begin());
}

std::vector<Value*> piecesOf(Value& fields) {
  if (!fields.isTable()) return {&fields};
  std::vector<Value*> pieces;
  const auto add = [&](Value& inner) {
    for (Value* piece : piecesOf(inner)) pieces.push_back(piece);
  };
  for (Value& inner : fields.items()) add(inner);
  for (auto& [name, inner] : fields.names()) add(inner);
  return pieces;
}

void lie(Player& player, Order order) {
  constexpr auto OTHER = "Wilma";
  constexpr int PLENTY = 100'000;
  const auto other = player.enter(player.realm, OTHER);
  auto& bag = player.account().part<realm::Bag>();
  for (const ItemRecord& item : std::vector(bag.all().begin(), bag.all().end()))
    if (!realm::itemTemplates().at(item.entry).isEquip()) bag.put(item.entry, PLENTY, item.source);
  for (Value* piece : piecesOf(order.fields)) {
    const Value truth = *piece;
    for (const Value& lie : piece->isText() ? Value::Items{OTHER} : Value::Items{0, -1, 1000, INT32_MAX}) {
      *piece = lie;
      std::fprintf(stderr, "%s %s\n", order.name.c_str(), writeJson(order.fields).c_str());
      tellRealm(player, order);
    }
    *piece = truth;
  }
  for (const std::string& error : player.errors)
    if (error.starts_with("realm: ")) throw Failure(error);
  std::set<std::string> names;
  for (auto& [name, account] : player.realm.accounts()) {
    const std::string& hero = account.part<realm::Hero>().name;
    if (!hero.empty() && !names.insert(hero).second) throw Failure("two heroes are called " + hero);
    for (const auto& [entry, count] : account.part<realm::Bag>().wealth())
      if (count < 0) throw Failure(engine::format("%s has %d of %d", name, count, entry));
  }
}

std::vector<std::string> stories() {
  std::vector<std::string> files;
  for (const auto& entry : fs::directory_iterator(engine::dataFolder() + "../tests/stories/"))
    if (entry.path().extension() == ".story") files.push_back(entry.path().string());
  return files;
}

struct Instead : testing::TestWithParam<std::string> {
  static inline std::set<std::string> tried;  // orders with their buttons: one story for each is enough
};

TEST_P(Instead, NothingIsOrderedOrGained) {
  const TestFolder folder;
  Player first(engine::dataFolder(), folder.path);
  std::ifstream file(GetParam());
  std::string asked, button;
  int number = 0;
  for (std::string line; std::getline(file, line);) {
    ++number;
    try {
      story::playLine(first, line);
    } catch (const Failure&) {
      return;  // the story has a test of its own
    }
    Player& player = first.actor();
    const auto expectGood = [&](const std::function<void()>& play) {
      EXPECT_EQ(branch(folder.path, play), "") << GetParam() << ":" << number << ": " << line;
    };
    const std::string before =
        std::exchange(asked, player.isShown("ConfirmFrame/cancel") ? player.shownText("ConfirmFrame/text") : "");
    const bool isNew = !asked.empty() && asked != before;
    if (isNew) expectGood([&] { sayNo(player); });
    story::Line said(line);
    const bool presses = said.word() == "press";
    const std::string pressed = presses ? said.word() : "";
    if (!pressed.starts_with("ConfirmFrame/") && (presses || isNew)) button = pressed;
    const Order* order = player.isConnected() ? ordered(player) : nullptr;
    if (!order || !tried.insert(order->name + button).second) continue;
    expectGood([&] { lie(player, *order); });
    if (presses && !button.empty() && !REFUSED_BY_THE_CLIENT.contains(order->name))
      expectGood([&] { insist(player, *order, button); });
  }
}

INSTANTIATE_TEST_SUITE_P(All, Instead, testing::ValuesIn(stories()),
                         [](const auto& file) { return fs::path(file.param).stem().string(); });

}  // namespace
