// Words that go on with a realm that was saved, and save one: scripts/hero plays it in a window.

#include "story/Saved.h"

#include <iterator>

#include "engine/files/Files.h"
#include "story/Word.h"

namespace story {
namespace {

constexpr double HOUR = 3600;

void goOn(Player& p, const std::string& file) {
  auto accounts = engine::readJson(engine::readFile(file).value_or(""));
  expect(accounts.has_value(), "there is no realm in " + file);
  const auto left = double((*accounts)[""]["lastPlayed"]["time"].whole());
  for (auto& [name, account] : accounts->names()) p.realm.accounts()[name].load(std::move(account));
  p.skip(left + HOUR - p.engine.clock.calendarSeconds());
  p.startGame(false);
  p.press("LoginRoleListFrame/enter");
  p.wait(1);
}

const Word WORDS[] = {
    {"saved", [](Player& p, Line& l) { goOn(p, l.word()); }},
    {"save", [](Player& p, Line& l) { expect(saveRealm(p.realm, l.word()), "the realm cannot be saved"); }},
};

}  // namespace

bool saveRealm(const realm::Realm& realm, const std::string& file) {
  engine::Value all = realm.written();
  for (auto& [name, account] : all.names()) account.names().erase("key");
  return engine::writeFile(file, engine::writeJson(all));
}

}  // namespace story
