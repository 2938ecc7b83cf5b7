#include <algorithm>

#include "game/logic/equip/Workshop.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Fairy/FairyEquipDecomposeFrame.h"
#include "game/logic/ui/Pay/PayFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/RecordList.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/MagicEquip.h"
#include "game/net/Prize.h"

namespace {

constexpr int COINS = 50001, POWDER = 50006;

struct FairyEquipDecomposeConfirmFrame final : BaseWnd {
  void setSendList(std::vector<int64_t> ids) {
    sendList = std::move(ids);
    if (!sendList.empty()) showWnd();
  }
  bool hasSubject() const override { return !sendList.empty(); }

  void onLoad() override {
    buildDialog("RESOLVERETRUN1", {540, 580});
    CreateElem({
        label("caption", "ht_22_cc", {30, 76, 480, 34}).says("RESOLVERETRUN2").colour("navajowhite"),
        scroll("refund", {34, 122, 480, 270}),
        button("split_btn", "anNiu2_default", {160, 402, 220, 78}, &FairyEquipDecomposeConfirmFrame::onSplit)
            .says("QUEDINGFENJIE"),
    });
    refund.create(elem<Scroll>("refund"), {.row = {460, 62}},
                  {
                      control<ItemIcon>("icon", {30, 5, 50, 50}),
                      label("name", "ht_22_lc", {100, 10, 230, 40}),
                      label("amount", "ht_22_rc", {330, 10, 110, 40}).colour("gold"),
                  },
                  {[](ElemList& elems, const Prize& prize) {
                    elems.get<ItemIcon>("icon").show(prize.entry);
                    elems.get("name").setTitle(ItemSystem::getInstance().getItemName(prize.entry));
                    elems.get("amount").setTitle("x" + std::to_string(prize.count));
                  }});
    refreshOn(ITEM_UPDATE);
  }

  // A piece may have gone meanwhile.
  void refresh() override {
    std::erase_if(sendList, [](int64_t id) { return !ItemSystem::getInstance().find(id); });
    if (sendList.empty()) return hideWnd();
    std::vector<EquipPiece> pieces;
    for (int64_t id : sendList) pieces.push_back(ItemSystem::getInstance().find(id)->data.piece());
    elem("title").setTitle(Localize_cns("RESOLVERETRUN1", sendList.size()));
    const SplitRefund back = splitRefund(equipRules(), pieces);
    std::vector<Prize> lines;
    if (back.coins) lines.push_back({COINS, int32_t(back.coins)});
    for (const auto& [entry, count] : back.materials) lines.push_back({entry, count});
    lines.push_back({POWDER, back.powder});
    refund.show(std::move(lines));
  }

  void onSplit() {
    const bool haveEquipGems = std::ranges::any_of(sendList, [](int64_t id) {
      const Item* piece = ItemSystem::getInstance().find(id);
      return piece && std::ranges::any_of(piece->data.gems, [](int gem) { return gem != 0; });
    });
    if (!haveEquipGems) return send();
    MsgSystem::ConfirmDialog(Localize_cns("EQUIP_RESOLVE_RETRUN_TIPS"), {[this](bool yes) {
                                                                           if (yes) send();
                                                                         },
                                                                         this});
  }

  void send() {
    if (GetHeroProperty(HERO_DIAMONDS) < int64_t(SPLIT_DIAMONDS * sendList.size()))
      return MsgSystem::ConfirmDialog_RECHARGE(Localize_cns("LABEL_EQUIP_LOTTO_9"), {[](bool yes) {
                                                 if (yes) showPayFrame(2);
                                               }});
    Send<C2G_ITEM_EQUIP_SPLIT>({sendList});
    hideWnd();
  }

  std::vector<int64_t> sendList;
  RecordList<Prize> refund;
};

REGISTER_WND(FairyEquipDecomposeConfirmFrame);

}  // namespace

void showFairyEquipDecomposeConfirmFrame(std::vector<int64_t> pieces) {
  windowOf<FairyEquipDecomposeConfirmFrame>().setSendList(std::move(pieces));
}
