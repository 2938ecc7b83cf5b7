/*
 * Shows the rules of Halloween, the numbers of chocolates given and the list of those who found
 * the pet. The rules are written once at loading, refresh fills in the numbers, and showRecords
 * writes the list when FOUND_PETS_UPDATE comes; askServer requests the records. Both long texts
 * pass through write, which expects a scroll named after the text with "_scroll" behind it.
 */
#include "game/logic/activity/Festival.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/login/LoginSystem.h"
#include "game/logic/text/XmlConverter.h"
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
        scroll("rules_scroll", {40, 122, 560, 214}),
        richText("rules", {0, 0, 550, 0}).in("rules_scroll"),
        picture("line", "tips_hengTiao", {30, 357, 580, 4}),
        label("all", "ht_20_lc_stroke", {36, 362, 570, 34}).colour("gold"),
        label("mine", "ht_20_lc_stroke", {36, 396, 570, 34}).colour("gold"),
        panel("box", "tips", {20, 438, 600, 414}),
        label("box_title", "ht_22_cc_stroke", {0, 10, 600, 36}).in("box").says("NEW_PET_RECORD").colour("gold"),
        scroll("records_scroll", {22, 52, 560, 344}).in("box"),
        richText("records", {0, 0, 550, 0}).in("records_scroll"),
    });
    AddRdContent(elem<RichDisplayer>("detail"), Localize_cns("HALLOWEEN_PRIZE_INFO_DETAIL"), FONT);
    // Set before write, because write measures the height of the text.
    elem<RichDisplayer>("rules").setRowDistance(2);
    write("rules", ruleText("HalloweenPrize"));
    mRootFrame->on(GuiEvent::ModalScreen, {&HalloweenRuleFrame::closeWnd, this});
    whileShown(FOUND_PETS_UPDATE, &HalloweenRuleFrame::showRecords);
  }
  void askServer() override { Send<C2G_FESTIVAL_HALLOWEEN_PET>(); }

  void refresh() override {
    const auto& told = GetActivity<Festival>().halloween;
    elem("all").setTitle(Localize_cns("QUAN_FU_ZENG_SONG_CHOLOCATE", told.allCount));
    elem("mine").setTitle(Localize_cns("WO_ZENG_SONG_CHOLOCATE", told.myCount));
  }
  void showRecords() {
    // The separator goes before each line but the first, so the records a, b and c become
    // a#brb#brc. Without records the text is emptied.
    std::string lines;
    for (const auto& record : GetActivity<Festival>().foundPets.records)
      lines += (lines.empty() ? "" : "#br") + lineOf(record);
    write("records", lines);
  }
  // Fills a text that scrolls, and shows its top. Some room stays below the last line.
  void write(const std::string& name, const std::string& lines) {
    constexpr float BELOW = 10;
    auto& text = elem<RichDisplayer>(name);
    AddRdContent(text, lines, FONT);
    // Only a filled text can be measured, so this follows AddRdContent. The height of 0 from
    // onLoad is replaced here: a text 300 high gets 310.
    text.setSize(text.w(), text.textSize().h + BELOW);
    elem<Scroll>(name + "_scroll").setOffset(0);
  }
  // A server that the config does not know appears as its number. The role's name is escaped
  // because it goes into rich text, where signs in it could be taken for markup.
  static std::string lineOf(const G2C_FESTIVAL_HALLOWEEN_PET::Record& record) {
    const auto server = LoginSystem::getInstance().getServerConfigInfoById(record.serverId);
    const ItemSystem& items = ItemSystem::getInstance();
    return Localize_cns("HALLOWEEN_GOT_PET_RECORD", server ? server->name : std::to_string(record.serverId),
                        XmlConverter::escape(record.roleName), items.getItemName(record.useItem),
                        items.getItemName(record.gotItem));
  }

  static inline const FontRecord FONT{.defalut_font = "ht_18_lc", .default_color = "oldlace"};
};

REGISTER_WND(HalloweenRuleFrame);

}  // namespace
