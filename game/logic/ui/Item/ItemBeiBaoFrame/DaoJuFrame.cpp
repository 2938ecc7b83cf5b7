#include <algorithm>
#include <tuple>

#include "game/logic/role/Config.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Common/MsgSystem.h"
#include "game/logic/ui/Deal/DealItemFrame.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/BagPage.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/ChangeNameFrame.h"
#include "game/logic/ui/Item/ItemBeiBaoFrame/ChooseCallPetFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int SUPER_COMPOSE = 1, SUPER_USE = 2, SUPER_ITEMS_EACH = 20;

bool isExchange(const Item& item) { return item.ref->action == "exchangeItem"; }
bool isSuper(const Item& item) { return item.ref->compose > 0; }
// How many make one, by the item's own table; 0 when it makes nothing.
int neededToCompose(const Item& item) { return isSuper(item) ? item.ref->compose : int(item.ref->effects[size_t(1)].whole()); }

// The goods in the bag, and every way to use them.
class DaoJuFrame final : public BagPage {
 public:
  explicit DaoJuFrame(Control& frame) : BagPage(frame, "daoju_wnd", 150, {600, 120}, 125) { create(); }

 private:
  std::vector<Item*> gather() const override {
    auto items = ItemSystem::getInstance().getStore(DaoJu);
    const auto rank = [](const Item* i) { return std::tuple(i->data.entry, i->data.statue == 1 || i->data.statue == 2, i->data.id); };
    std::sort(items.begin(), items.end(), [&](const Item* a, const Item* b) { return rank(a) < rank(b); });
    return items;
  }

  void buildRow(Control& row, ElemList& elems, int i) override {
    CreateElem({{.index_type = LABEL, .name = "bg_label", .scale_image = "wuPinhengTiao", .x = 0, .y = 0, .w = 600, .h = 120},
                {.index_type = BUTTON, .name = "image", .x = 20, .y = 10, .w = 84, .h = 84},
                {.index_type = LABEL, .name = "image_bg", .image = "kuangKong_white", .x = 14, .y = 4, .w = 96, .h = 96},
                {.index_type = LABEL, .name = "shuliang", .font = "ht_20_rc_stroke", .x = 20, .y = 74, .w = 84, .h = 26},
                {.index_type = LABEL, .name = "name", .font = "ht_24_lc_stroke", .x = 122, .y = 8, .w = 280, .h = 34},
                {.index_type = LABEL, .name = "rank", .font = "ht_18_lc", .color = colourNamed("navajowhite"), .x = 122, .y = 42, .w = 280, .h = 26},
                {.index_type = LABEL, .name = "tips", .font = "ht_18_lc", .x = 122, .y = 72, .w = 290, .h = 30},
                {.index_type = BUTTON, .name = "batch_btn", .font = "ht_20_cc_stroke_saddlebrown", .color = Colour{}, .titleKey = "BATCH_USE", .image = "anNiu2_fang", .x = 410, .y = 14, .w = 86, .h = 86},
                {.index_type = BUTTON, .name = "use_btn", .font = "ht_20_cc_stroke_saddlebrown", .color = Colour{}, .titleKey = "USE", .image = "anNiu7_fang", .x = 502, .y = 14, .w = 86, .h = 86},
                {.index_type = BUTTON, .name = "compose_btn", .font = "ht_18_cc_stroke_saddlebrown", .color = Colour{}, .titleKey = "COMPOSE", .image = "anNiu2_fang", .x = 502, .y = 14, .w = 86, .h = 86}},
               row, elems, this);
    const auto with = [this, i](void (DaoJuFrame::*act)(Item&)) {
      return Control::Listener{[this, i, act] {
                                 if (Item* item = itemOf(i)) (this->*act)(*item);
                               },
                               this};
    };
    elems.get("use_btn").on(MOUSE_UP, with(&DaoJuFrame::onUse));
    elems.get("batch_btn").on(MOUSE_UP, with(&DaoJuFrame::onBatch));
    elems.get("compose_btn").on(MOUSE_UP, with(&DaoJuFrame::onCompose));
    showHintOnTouch(elems.get("image"), i);
  }

  void fillRow(ElemList& elems, const Item& item) override {
    elems.get("image").setImage(item.icon());
    elems.get("image_bg").setImage(GetItemQualityImageNameByEntryId(item.data.entry));
    elems.get("shuliang").setTitle("x" + std::to_string(item.data.count));
    elems.get("name").setTitle(item.getName());
    elems.get("name").setTitleColour(qualityColour(item.ref->quality));
    elems.get("rank").setTitle(Localize_cns("USE_LEVEL1") + ": " + std::to_string(item.ref->uselevel));
    elems.get("tips").setTitle(item.ref->tips);

    const bool exchange = isExchange(item), super = isSuper(item);
    Control &use = elems.get("use_btn"), &batch = elems.get("batch_btn"), &compose = elems.get("compose_btn");
    use.setVisible(!exchange);
    use.setEnabled(!item.ref->action.empty() || super);
    batch.setVisible(item.ref->batch && !exchange && !super);
    batch.setEnabled(item.data.count > 1);
    compose.setVisible(exchange || super);
    compose.setPos(super ? 410 : 502, 14);
  }

  void onUse(Item& item) {
    const std::string& action = item.ref->action;
    if (action == "rename") {
      if (item.data.deadline_time && item.data.deadline_time < GetServerTime()) return MsgSystem::AddTagTips(Localize_cns("CHANGE_NAME_TIPS2"));
      return getWindow<wnd::ChangeNameFrame>()->setInfoAndShow(item.data.id);
    }
    if (action == "AddFriendValue") {
      openWindow("ChooseMemberFrame");
      return;
    }
    if (action == "choiceItem") return getWindow<wnd::ChooseCallPetFrame>()->setInfoAndShow(item.data.id, int(item.ref->effects[size_t(0)].whole()), 1);
    MsgSystem::ConfirmDialog(Localize_cns("ITEM_USE_TIPS", item.getName()), {[id = item.data.id, super = isSuper(item)](bool yes) {
                               if (!yes || !ItemSystem::getInstance().find(id)) return;
                               if (super)
                                 Send<C2G_ITEM_USE_EX>({.itemUID = id, .itemUseCount = 1, .itemUseType = SUPER_USE});
                               else
                                 Send<C2G_ITEM_USE>({.id = id, .count = 1});
                             }});
  }

  void onBatch(Item& item) {
    const int library = item.ref->action == "choiceItem" ? int(item.ref->effects[size_t(0)].whole()) : 0;
    getWindow<wnd::DealItemFrame>()->setItemAndShow(item, {[id = item.data.id, library](int count) {
                                                      if (!ItemSystem::getInstance().find(id)) return;
                                                      if (library)
                                                        getWindow<wnd::ChooseCallPetFrame>()->setInfoAndShow(id, library, count);
                                                      else
                                                        Send<C2G_ITEM_USE>({.id = id, .count = count});
                                                    }},
                                                    DEAL_USE, 1);
  }

  void onCompose(Item& item) {
    const int needed = neededToCompose(item);
    if (needed < 1) return;
    if (item.data.count < needed) return MsgSystem::AddTagTips(Localize_cns("HECHENGSHULIANG", needed));
    getWindow<wnd::DealItemFrame>()->setItemAndShow(item, {[id = item.data.id, super = isSuper(item), needed](int count) {
                                                      if (!ItemSystem::getInstance().find(id)) return;
                                                      if (super)
                                                        Send<C2G_ITEM_USE_EX>({.itemUID = id, .itemUseCount = count * SUPER_ITEMS_EACH, .itemUseType = SUPER_COMPOSE});
                                                      else
                                                        Send<C2G_ITEM_USE>({.id = id, .count = count * needed});
                                                    }},
                                                    DEAL_COMPOSE, needed);
  }
};

}  // namespace

Own<BagPage> makeGoodsPage(Control& frame) { return make<DaoJuFrame>(frame); }
