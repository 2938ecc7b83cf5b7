/*
 * Decides whether and how an item of the bag can be used, and starts its use. Kinds with a way of
 * their own register through ItemUse, and the functions here ask that list first; an ordinary item
 * gets a question and then a message to the server. Questions and dialogs are answered later, when
 * the item may be gone, so their handlers keep its id and find it again.
 */
#include "game/logic/ui/Item/UseItem.h"

#include <algorithm>
#include <functional>

#include "game/logic/item/Crafting.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Deal/DealItemFrame.h"
#include "game/logic/ui/Deal/GoodSellFrame.h"
#include "game/logic/ui/Gem/GemPetArrayFrame.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/WhyNot.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Item.h"

namespace {

constexpr int SUPER_ITEMS_EACH = 20;

bool isSuper(const Item& item) { return superItem(item.data.entry); }

void askAndUse(const Item& item) {
  ask(WhyNot(whyUseless(item)).below(Localize_cns("ITEM_USE_TIPS", item.getName())),
      [id = item.data.id, super = isSuper(item)] {
        if (!ItemSystem::getInstance().find(id)) return;
        if (super)
          Send<C2G_ITEM_USE_EX>({.itemUID = id, .itemUseCount = 1, .itemUseType = SUPER_USE});
        else
          Send<C2G_ITEM_USE>({.id = id, .count = 1});
      });
}

}  // namespace

// One registered way: serves tells which items it is for, and refusal may be null if the kind
// never refuses.
struct ItemUse::Kind {
  std::function<bool(const Item& item)> serves;
  Use use;
  Refusal refusal;
};

std::vector<ItemUse::Kind>& ItemUse::kinds() {
  // Made at the first call, because objects in other source files may register while the program
  // starts, before the globals of this file exist.
  static std::vector<Kind> all;
  return all;
}

ItemUse::ItemUse(std::string action, Use use, Refusal refusal) {
  kinds().push_back(
      {[action = std::move(action)](const Item& item) { return item.ref->action == action; }, use, refusal});
}
ItemUse::ItemUse(bool (*serves)(const Item& item), Use use, Refusal refusal) {
  kinds().push_back({serves, use, refusal});
}

const ItemUse::Kind* ItemUse::kindOf(const Item& item) {
  // The first kind that serves the item wins, in the order of registration. The pointer returned
  // leads into the vector, so it must not be kept across another registration.
  const auto found = std::ranges::find_if(kinds(), [&item](const Kind& kind) { return kind.serves(item); });
  return found == kinds().end() ? nullptr : &*found;
}
ItemUse::Use ItemUse::find(const Item& item) {
  const Kind* kind = kindOf(item);
  return kind ? kind->use : nullptr;
}
std::string ItemUse::refusal(const Item& item) {
  const Kind* kind = kindOf(item);
  return kind && kind->refusal ? kind->refusal(item) : "";
}

bool canUse(const Item& item) {
  // Items to be exchanged are not used but composed, through composeItem.
  if (item.ref->isEquip() || item.ref->action == "exchangeItem") return false;
  return !item.ref->action.empty() || isSuper(item) || ItemUse::find(item);
}

// The level itself is enough: with a uselevel of 30, a hero of 30 passes and one of 29 does not.
bool isHighEnough(const Item& item) { return GetHeroProperty(HERO_LEVEL) >= item.ref->uselevel; }

std::string whyUseless(const Item& item) {
  // What has no action of its own only leads to a window.
  if (!item.ref->action.empty() && !isHighEnough(item)) return Localize_cns("RESULT_ITEM_LEVEL", item.ref->uselevel);
  return ItemUse::refusal(item);
}

bool waitsToBeOpened(const Item& item) {
  const std::string& action = item.ref->action;
  if (!isHighEnough(item)) return false;
  // If 10 are needed, 9 pieces may lie on and 10 are waiting.
  if (action == "exchangeItem") return item.data.count >= neededToCompose(item);
  // An item with the action "gain" must have at least one effect in its table, as the first is
  // read unchecked.
  return action == "choiceItem" || (action == "gain" && item.ref->effects[0].text() != "power" && !isSuper(item));
}

// Asks registered kinds only. For an ordinary item it stays empty even if the hero's level is too
// low; that reason comes from whyUseless and goes into the question of askAndUse.
std::string whyShut(const Item& item) { return ItemUse::find(item) ? ItemUse::refusal(item) : ""; }

void useItem(const Item& item) {
  if (const std::string why = whyShut(item); !why.empty()) return MsgSystem::AddTagTips(why);
  const ItemUse::Use use = ItemUse::find(item);
  use ? use(item, 1) : askAndUse(item);
}

void useMany(const Item& item) {
  // A single item needs no choice of quantity, and for one that is refused useItem tells the
  // reason.
  if (item.data.count == 1 || !whyShut(item).empty()) return useItem(item);
  showDealItemFrame(item, {.type = DEAL_USE}, {[id = item.data.id](int count) {
                      const Item* there = ItemSystem::getInstance().find(id);
                      if (!there) return;
                      // A kind of its own gets the whole quantity in one call; otherwise it goes
                      // to the server.
                      if (const ItemUse::Use use = ItemUse::find(*there)) return use(*there, count);
                      Send<C2G_ITEM_USE>({.id = id, .count = count});
                    }});
}

void composeItem(const Item& item) {
  const int needed = neededToCompose(item);
  // Below 1 means that nothing can be made of this item.
  if (needed < 1) return;
  if (item.data.count < needed) return tip("HECHENGSHULIANG", needed);
  showDealItemFrame(item, {.type = DEAL_COMPOSE, .changeInfo = needed},
                    {[id = item.data.id, super = isSuper(item), needed](int count) {
                      const Item* there = ItemSystem::getInstance().find(id);
                      if (!there) return;
                      // Checked again, now for the chosen quantity, since the stack may have
                      // shrunk meanwhile. Here count is how many to make: with 10 needed and 35 in
                      // the bag, 3 take 30 and pass, while 4 would take 40 and are refused.
                      if (there->data.count < count * needed) return tip("HECHENGSHULIANG", needed);
                      if (super)
                        Send<C2G_ITEM_USE_EX>(
                            {.itemUID = id, .itemUseCount = count * SUPER_ITEMS_EACH, .itemUseType = SUPER_COMPOSE});
                      else
                        Send<C2G_ITEM_USE>({.id = id, .count = count * needed});
                    }});
}

std::vector<ItemAction> bagActions(const Item& item) {
  std::vector<ItemAction> actions;
  if (item.data.isWorn()) return actions;
  if (canUse(item))
    actions.push_back({Localize_cns("USE"),
                       {[id = item.data.id] {
                         if (Item* there = ItemSystem::getInstance().find(id)) useItem(*there);
                       }},
                       !whyShut(item).empty()});
  if (item.ref->isForPets()) actions.push_back({Localize_cns("ITEM_HINT_WEAR"), {[] { showPetGear({}); }}});
  actions.push_back({Localize_cns("ITEM_HINT_MORE"), {[entry = item.data.entry] { showHowToGet(entry); }}});
  // Offered only for an unbound item that the trade system takes.
  if (!item.data.isBound() && TradeSystem::getInstance().isSell(item.data.entry))
    actions.push_back({Localize_cns("ITEMTRADECENTER_SELL_RESELL"), {[id = item.data.id] {
                         if (const Item* there = ItemSystem::getInstance().find(id)) sellAtMarket(*there);
                       }}});
  return actions;
}
