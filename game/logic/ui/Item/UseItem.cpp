#include "game/logic/ui/Item/UseItem.h"

#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Config.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/Deal/DealItemFrame.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/ChangeNameFrame.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/ChooseCallPetFrame.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/ChooseMemberFrame.h"
#include "game/logic/ui/Pet/BreakThroughFrame.h"
#include "game/logic/ui/Pet/SubordinateInfoFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int SUPER_COMPOSE = 1, SUPER_USE = 2, SUPER_ITEMS_EACH = 20, PET_FOOD = 40342;

bool isSuper(const Item& item) { return item.ref->compose > 0; }
int libraryOf(const Item& item) { return item.ref->action == "choiceItem" ? int(item.ref->effects[size_t(0)].whole()) : 0; }

void rename(const Item& letter) {
  if (letter.data.deadline_time && letter.data.deadline_time < GetServerTime()) return MsgSystem::AddTagTips(Localize_cns("CHANGE_NAME_TIPS2"));
  getWindow<wnd::ChangeNameFrame>()->setInfoAndShow(letter.data.id);
}

void giveToFriend(const Item& gift) {
  getWindow<wnd::ChooseMemberFrame>()->setShowTypeAndCallBack(CHOOSE_FRIEND, {[id = gift.data.id](int64_t player) {
    Send<C2G_FRIEND_USE_ITEM>({.itemUid = id, .itemCount = 1, .playerUid = player});
  }});
}

void askAndUse(const Item& item) {
  MsgSystem::ConfirmDialog(Localize_cns("ITEM_USE_TIPS", item.getName()), {[id = item.data.id, super = isSuper(item)](bool yes) {
    if (!yes || !ItemSystem::getInstance().find(id)) return;
    if (super)
      Send<C2G_ITEM_USE_EX>({.itemUID = id, .itemUseCount = 1, .itemUseType = SUPER_USE});
    else
      Send<C2G_ITEM_USE>({.id = id, .count = 1});
  }});
}

}  // namespace

bool canUse(const Item& item) {
  if (item.ref->isEquip() || item.ref->action == "exchangeItem") return false;
  return !item.ref->action.empty() || isSuper(item) || item.data.entry == PET_FOOD || PetSystem::getInstance().getPetOfBreakThroughItem(item.data.entry);
}

void useItem(const Item& item) {
  const std::string& action = item.ref->action;
  if (const int pet = PetSystem::getInstance().getPetOfBreakThroughItem(item.data.entry)) return getWindow<wnd::BreakThroughFrame>()->setPetEntryAndShow(pet);
  if (item.data.entry == PET_FOOD) return getWindow<wnd::SubordinateInfoFrame>()->SHOW_Action(1);
  if (action == "rename") return rename(item);
  if (action == "AddFriendValue") return giveToFriend(item);
  if (const int library = libraryOf(item)) return getWindow<wnd::ChooseCallPetFrame>()->setInfoAndShow(item.data.id, library, 1);
  askAndUse(item);
}

void useMany(const Item& item) {
  getWindow<wnd::DealItemFrame>()->setItemAndShow(item, {.type = DEAL_USE}, {[id = item.data.id, library = libraryOf(item)](int count) {
    if (!ItemSystem::getInstance().find(id)) return;
    if (library)
      getWindow<wnd::ChooseCallPetFrame>()->setInfoAndShow(id, library, count);
    else
      Send<C2G_ITEM_USE>({.id = id, .count = count});
  }});
}

int neededToCompose(const Item& item) {
  if (isSuper(item)) return item.ref->compose;
  return item.ref->action == "exchangeItem" ? int(item.ref->effects[size_t(1)].whole()) : 0;
}

void composeItem(const Item& item) {
  const int needed = neededToCompose(item);
  if (needed < 1) return;
  if (item.data.count < needed) return MsgSystem::AddTagTips(Localize_cns("HECHENGSHULIANG", needed));
  getWindow<wnd::DealItemFrame>()->setItemAndShow(item, {.type = DEAL_COMPOSE, .changeInfo = needed}, {[id = item.data.id, super = isSuper(item), needed](int count) {
    if (!ItemSystem::getInstance().find(id)) return;
    if (super)
      Send<C2G_ITEM_USE_EX>({.itemUID = id, .itemUseCount = count * SUPER_ITEMS_EACH, .itemUseType = SUPER_COMPOSE});
    else
      Send<C2G_ITEM_USE>({.id = id, .count = count * needed});
  }});
}
