// Remembers what the client has shown to a new hero, so that it goes on there on whatever device he plays.

#include "game/net/Guide.h"

#include "realm/Realm.h"
#include "rules/Functions.h"

namespace realm {
namespace {

struct Guided {
  static constexpr auto NAME = "guide";
  int32_t errantry = 0;
  std::vector<std::string> functions;
  FIELDS(errantry, functions)
};

const Welcome WELCOME(+[](Session& session) {
  const Guided& guided = session.part<Guided>();
  session.send(G2C_ROLE_NEWBIE_SETTING{guided.errantry, guided.functions});
});

const Answer RECORD(+[](Session& session, const C2G_ROLE_NEWBIE_SETTING_RECORD& message) {
  Guided& guided = session.part<Guided>();
  guided.errantry = message.errantry;
  if (functionOf(message.function).Id.empty()) return;
  std::erase(guided.functions, message.function);
  if (!message.close) guided.functions.push_back(message.function);
});

}  // namespace
}  // namespace realm
