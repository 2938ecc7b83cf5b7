#include "game/logic/activity/Festival.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/login/LoginSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Luck/Feed.h"
#include "game/logic/ui/kit/Rules.h"
#include "game/logic/ui/kit/SlideWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

// What Halloween is about, how many chocolates were given, and who has found its pet.
struct HalloweenRuleFrame final : SlideWnd {
  void onLoad() override {
    buildScreen("HALLOWEEN_PRIZE_INFO", Layer::Top);
    CreateElem({
        richText("detail", {36, 70, 570, 30}),
        panel("rules_bg", "tips", {20, 104, 600, 250}),
        richText("rules", {40, 122, 560, 214}),
        picture("line", "tips_hengTiao", {30, 357, 580, 4}),
        label("all", "ht_20_lc_stroke", {36, 362, 570, 34}).colour("gold"),
        label("mine", "ht_20_lc_stroke", {36, 396, 570, 34}).colour("gold"),
        panel("box", "tips", {20, 438, 600, 414}),
        label("box_title", "ht_22_cc_stroke", {0, 10, 600, 36}).in("box").says("NEW_PET_RECORD").colour("gold"),
        control<Feed>("records", {22, 52, 560, 344}).in("box"),
    });
    AddRdContent(elem<RichDisplayer>("detail"), Localize_cns("HALLOWEEN_PRIZE_INFO_DETAIL"), FONT);
    elem<RichDisplayer>("rules").setRowDistance(2);
    AddRdContent(elem<RichDisplayer>("rules"), ruleText("HalloweenPrize"), FONT);
    mRootFrame->on(GuiEvent::ModalScreen, {&HalloweenRuleFrame::closeWnd, this});
    whileShown(FESTIVAL_UPDATE, &HalloweenRuleFrame::showRecords);
  }
  void askServer() override { Send<C2G_FESTIVAL_HALLOWEEN_PET>(); }

  void refresh() override {
    const auto& told = GetActivity<Festival>().halloween;
    elem("all").setTitle(Localize_cns("QUAN_FU_ZENG_SONG_CHOLOCATE", told.allCount));
    elem("mine").setTitle(Localize_cns("WO_ZENG_SONG_CHOLOCATE", told.myCount));
  }
  void showRecords() {
    std::string lines;
    for (const auto& record : GetActivity<Festival>().foundPets.records)
      lines += (lines.empty() ? "" : "#br") + lineOf(record);
    elem<Feed>("records").show(lines, "ht_18_lc");
  }
  static std::string lineOf(const G2C_FESTIVAL_HALLOWEEN_PET::Record& record) {
    const auto server = LoginSystem::getInstance().getServerConfigInfoById(record.serverId);
    const auto nameOf = [](int entry) {
      const ItemTemplate* item = ItemSystem::getInstance().getItemTemplateInfo(entry);
      return item ? item->name : "";
    };
    return Localize_cns("HALLOWEEN_GOT_PET_RECORD", server ? server->name : std::to_string(record.serverId),
                        XmlConverter::escape(record.roleName), nameOf(record.useItem), nameOf(record.gotItem));
  }

  static inline const FontRecord FONT{.defalut_font = "ht_18_lc", .default_color = "oldlace"};
};

REGISTER_WND(HalloweenRuleFrame);

}  // namespace
