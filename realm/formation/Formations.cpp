/*
 * Keeps the war formations of a hero: how far each is raised, how often raising it has failed, and
 * which one is in use. The handlers change the stored message itself and send it back whole, so
 * what is saved and what the client sees are one object. Levels go as far as the table has rows;
 * level 0 means not learnt.
 */
#include "realm/formation/Formations.h"

#include "game/net/Formation.h"
#include "realm/item/Bag.h"
#include "realm/role/Functions.h"
#include "realm/role/Hero.h"
#include "rules/FormationConfig.h"
#include "rules/Tables.h"

namespace realm {
namespace {

struct Formations {
  static constexpr auto NAME = "formations";
  G2C_WAR_FORMATION_INFO info;
  FIELDS(info)
};

const WarFormation* rowOf(int type, int level) {
  static const auto rows =
      rowsBy(&WarFormation::type, &WarFormation::level, tableRows<WarFormation>("Formation/WarFormationConfig.csv"));
  return valueAt(rows, type, level);
}

// A type with a level 0 row gets its entry when first asked for; any other gives null. The pointer
// holds until the next entry is added, which may move the vector.
FormationState* stateOf(Session& session, int type) {
  auto& states = session.part<Formations>().info.formationInfo;
  for (FormationState& state : states)
    if (state.type == type) return &state;
  return rowOf(type, 0) ? &states.emplace_back(FormationState{.type = type}) : nullptr;
}

const Gated<C2G_WAR_FORMATION_LEVEL, C2G_WAR_FORMATION_SET> GATE(GuideFuncDefine::FIELD_FUNC_FORMATION);

void sendInfo(Session& session) {
  // Each type gets its entry before the list is sent. The loop ends at the first gap in the
  // numbers.
  for (int type = 1; rowOf(type, 0); ++type) stateOf(session, type);
  session.send(session.part<Formations>().info);
}
const Asked<C2G_WAR_FORMATION_INFO> INFO(&sendInfo);
const Welcome GREET(&sendInfo);  // a red dot tells that the hero can learn or raise one

// Learning always works; the experience of failed attempts makes the next one likelier, and certain in the end.
const Answer LEVEL(+[](Session& session, const C2G_WAR_FORMATION_LEVEL& message) {
  FormationState* state = stateOf(session, message.formationType);
  const WarFormation* row = state ? rowOf(state->type, state->level) : nullptr;
  if (!row || !rowOf(state->type, state->level + 1)) return;
  if (session.part<Hero>().sacrifice < row->sacrifieceLevel) return;
  // The cost is taken before the roll, so a failed attempt is paid for too.
  if (!takeOf(session, row->cost().entry, row->cost().count)) return;
  const int chance = state->failedCount * row->add;
  // Were add 5, three failures would make 15, and rolls from 0 to 44 succeed.
  if (state->level == 0 || chance >= row->maxAdd || int(session.realm.random() % 100) < 30 + chance) {
    session.send(G2C_WAR_FORMATION_SUCCESS{state->level == 0});
    ++state->level;
    state->failedCount = 0;
    int32_t& used = session.part<Formations>().info.formationUsed;
    if (!used && state->level == 1) used = state->type;  // nobody learns one to fight without it
  } else {
    ++state->failedCount;
    session.result(RESULT_FORMATION_FAILED);
  }
  session.send(session.part<Formations>().info);
});

const Answer SET(+[](Session& session, const C2G_WAR_FORMATION_SET& message) {
  const FormationState* state = message.formationType ? stateOf(session, message.formationType) : nullptr;
  // Type 0 passes and leaves no formation in use.
  if (message.formationType && (!state || state->level == 0)) return;
  session.part<Formations>().info.formationUsed = message.formationType;
  session.send(session.part<Formations>().info);
});

}  // namespace

FormationState formationInUse(Session& session) {
  const int used = session.part<Formations>().info.formationUsed;
  const FormationState* state = used ? stateOf(session, used) : nullptr;
  return state ? *state : FormationState{};
}

}  // namespace realm
