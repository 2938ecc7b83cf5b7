// What items do when they are used.

#include <algorithm>

#include "game/net/Item.h"
#include "realm/campaign/CampaignFirsts.h"
#include "realm/friend/Friends.h"
#include "realm/item/Bag.h"
#include "realm/people/People.h"
#include "realm/role/Hero.h"
#include "rules/Tables.h"

namespace realm {
namespace {

// The first effect names the currency, the second the amount for one item: 3 items of 500 bring
// 1500. When the text names no currency, nothing is earned but the use is still confirmed. Callers
// must have spent the items already.
void apply(Session& session, const ItemTemplate& item, int count) {
  const int currency = currencyOf(item.effects[0].text());
  const int64_t amount = item.effects[1].whole() * count;
  if (currency) session.part<Bag>().earn(currency, amount);
  sendHero(session);
  session.result(RESULT_ITEM_USE, {std::to_string(item.entry)});
  if (currency) session.send(G2C_ITEM_GAIN{currency, int(amount)});
}

// Nothing is taken here, as the registered action does its own spending. An unknown id and an
// action that nobody registered get the same refusal.
const Answer USE(+[](Session& session, const C2G_ITEM_USE& message) {
  const ItemTemplate* ref = owned(session, message.id);
  const auto* use = ref ? valueAt(ItemAction::all(), ref->action) : nullptr;
  use ? (*use)(session, *ref, message.id, message.count) : session.result(RESULT_ITEM_LACKING);
});

const ItemAction GAIN("gain", [](Session& session, const ItemTemplate& item, int64_t id, int count) {
  if (spend(session, id, count)) apply(session, item, count);
});

// The second effect says how many make one of the entry in the first: with 10 needed, 30 give 3.
// Testing `needed` first keeps the remainder from dividing by zero. A count of 0 gets past the
// remainder, but `spend` refuses it.
const ItemAction EXCHANGE("exchangeItem", [](Session& session, const ItemTemplate& item, int64_t id, int count) {
  const int needed = int(item.effects[1].whole());
  if (needed < 1 || count % needed) return session.result(RESULT_ITEM_LACKING);
  if (spend(session, id, count)) gain(session, int(item.effects[0].whole()), count / needed);
});

const Answer USE_SUPER(+[](Session& session, const C2G_ITEM_USE_EX& message) {
  const ItemTemplate* ref = owned(session, message.itemUID);
  const SuperItemUseConfig* super = ref ? superItem(ref->entry) : nullptr;
  const bool composes = message.itemUseType == SUPER_COMPOSE;
  // Composing needs a count in the table and a multiple of it; any other type than composing or
  // plain use is refused.
  if (!super || (composes ? !super->count || message.itemUseCount % super->count : message.itemUseType != SUPER_USE))
    return session.result(RESULT_ITEM_LACKING);
  if (!spend(session, message.itemUID, message.itemUseCount)) return;
  // Composing yields the entry numbered one higher: with a count of 5, 15 items become 3.
  composes ? gain(session, ref->entry + 1, message.itemUseCount / super->count)
           : apply(session, *ref, message.itemUseCount);
});

const Answer RENAME(+[](Session& session, const C2G_ROLE_CHANGE_NAME& message) {
  const ItemTemplate* letter = owned(session, message.itemID);
  if (!letter || letter->action != "rename") return session.result(RESULT_ITEM_LACKING);
  const std::string name(trimmed(message.newName));
  // The name is checked before the letter is spent, so a refused name costs nothing.
  if (!mayBeCalled(session, name) || !spend(session, message.itemID, 1)) return;
  Hero& hero = session.part<Hero>();
  // The old name is kept with the hero, and the realm's rename below needs both.
  hero.oldName = std::exchange(hero.name, name);
  session.realm.common().rename(heroId(session), hero.oldName, name);
  sendHero(session);
  for (Session* player : session.realm.players) sendFirstPasses(*player);
  tellNewName(session);
  session.send(G2C_ROLE_CHANGE_NAME{});
});

const Answer CHOOSE(+[](Session& session, const C2G_ITEM_USE_CHOICE_ITEM& message) {
  static const auto choices = tableRows<ChoiceItem>("Item/ChoiceItemConfig.csv");
  const ItemTemplate* package = owned(session, message.itemUid);
  const bool isPackage = package && package->action == "choiceItem";
  const int64_t library = isPackage ? package->effects[0].whole() : 0;
  // The chosen entry comes from the client, so it must stand in the library of this very package
  // before anything is spent. Each package then gives one of it.
  const bool offered = std::any_of(choices.begin(), choices.end(), [&](const ChoiceItem& c) {
    return c.lib == library && c.itemEntryId == message.chooseItemEntry;
  });
  if (!offered) return session.result(RESULT_ITEM_LACKING);
  if (spend(session, message.itemUid, message.chooseItemCount))
    gain(session, message.chooseItemEntry, message.chooseItemCount);
});

const Answer SURPRISE(+[](Session&, const C2G_GET_SURPRIZE&) {});  // none hides here

}  // namespace

// Created at the first call, so actions in any source file can register during static
// initialization, whichever file comes first.
std::map<std::string, ItemAction::Use>& ItemAction::all() {
  static std::map<std::string, Use> actions;
  return actions;
}

}  // namespace realm
