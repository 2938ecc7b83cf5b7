#include "game/logic/ui/EquipMake/MaskRebuildFrame.h"

#include <cmath>
#include <sstream>

#include "game/logic/message/MsgSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/HolyWater.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/net/Forge.h"
#include "game/net/GameNetDispatcher.h"
#include "rules/Tables.h"
#include "rules/equip/MaskConfig.h"

namespace {

constexpr Event<G2C_ITEM_MASK_FORGE_VALUE> MASK_STRENGTH{"MASK_STRENGTH"};
constexpr Event<G2C_ITEM_MASK_FORGE> MASK_STRENGHTH_RESULT{"MASK_STRENGHTH_RESULT"};

void onStrength(const G2C_ITEM_MASK_FORGE_VALUE& message) { FireEvent(MASK_STRENGTH, message); }
ON_SERVER_MESSAGE(G2C_ITEM_MASK_FORGE_VALUE, onStrength);
void onForged(const G2C_ITEM_MASK_FORGE& message) { FireEvent(MASK_STRENGHTH_RESULT, message); }
ON_SERVER_MESSAGE(G2C_ITEM_MASK_FORGE, onForged);

// Makes a mask that of the next stage. It may fail; then the forge has grown stronger.
struct MaskRebuildFrame final : WorkshopWnd {
  bool hasSubject() const override { return WorkshopWnd::hasSubject() && isThere(); }

  void onLoad() override {
    buildScreen("MASK_STRONGTH", Layer::Modal);
    CreateElem({
        control<PieceCard>("now", {40, 80, 560, 120}),
        picture("arrow", "yjzh_bg1", {290, 204, 60, 60}),
        control<PieceCard>("next", {40, 268, 560, 120}),
        panel("effect_bg", "tips_xinXiDi", {40, 396, 560, 176}),
        richText("effect", {16, 12, 528, 152}).in("effect_bg"),
        panel("cost", "tips_xinXiDi02", {10, 588, 620, 190}),
        label("cost_title", "ht_24_lc_stroke", {24, 8, 300, 36}).in("cost").says("MASK_STRONGTH4"),
        control<MaterialRow>("materials", {20, 52, 150, 120}).in("cost"),
        richText("powder", {176, 78, 190, 40}).in("cost"),
        control<HolyWater>("water", {372, 40, 230, 130}).in("cost"),
        label("strength_title", "ht_20_lc", {30, 792, 250, 34}).says("MASK_STRONGTH5").colour("navajowhite"),
        picture("bar", "huDongJinDuDi", {290, 794, 310, 30}),
        picture("fill", "huDongJinDuDiTiao", {290, 794, 310, 30}),
        label("strength", "ht_20_cc_stroke", {290, 792, 310, 34}),
        button("forge_btn", "anNiu2_default", {206, 846, 228, 78}, &MaskRebuildFrame::onClickSendMsgDuanzao)
            .says("MASK_STRONGTH3"),
    });
    elem("now").child("icon")->setTouches(TOUCH_PRESS);
    elem<HolyWater>("water").icon().mayLeave = true;
    elem<RichDisplayer>("powder").setCentred(false, true);
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE);
    whileShown(MASK_STRENGTH, &MaskRebuildFrame::onStrengthKnown);
    whileShown(MASK_STRENGHTH_RESULT, &MaskRebuildFrame::refreshSuccess);
  }

  void onShow() override {
    WorkshopWnd::onShow();
    Send<C2G_ITEM_REQUEST_MASK_FORGE_VALUE>({});
  }

  void refresh() override {
    WorkshopWnd::refresh();
    const MaskAdvanceConfig* step = nextStep();
    elem("forge_btn").setEnabled(step && isThere());
    if (!step) return;
    elem<PieceCard>("now").show(piece());
    showNext(step->targetID);
    elem<MaterialRow>("materials").show({{step->material, step->count}}, showAgain());
    AddRdContent(elem<RichDisplayer>("powder"), needText({POWDER, step->powder}));
    elem<HolyWater>("water").show(MASK_WATER, showAgain());
    showStrength(step->maxValue);
  }

  // What a mask of the lower stage will give besides its legend stays a secret.
  void showNext(int entry) {
    const Own<Item> next = copyOf(piece());
    next->data.entry = entry;
    next->ref = ItemSystem::getInstance().getItemTemplateInfo(entry);
    next->data.equip_quality = next->ref->quality;
    elem<PieceCard>("next").show(*next);
    const bool open = piece().data.take_effect || stage() == MASK_FUSE_STAGE;
    elem("next").child("value")->setVisible(open);
    std::string effect = open ? "" : Localize_cns("MASK_STRONGTH7") + "#br";
    if (open) {
      const std::vector<RolledWord>& words = next->data.equip_build.wordTable;
      effect = XmlConverter::coloured("cyan", Localize_cns("ADD_PROPERTY_PREVIEW", words.size())) + "#br";
      for (const RolledWord& word : words) effect += wordText(*next, word) + "#br";
    }
    const std::string& info = equipRules().legend(entry)->info;
    if (!info.empty()) effect += Localize_cns("SHENG_QI_XIAO_GUO") + info;
    AddRdContent(elem<RichDisplayer>("effect"), effect, {.defalut_font = "ht_20_lc", .default_color = "oldlace"});
  }

  void showStrength(int most) {
    setBar(*elem("fill").draws()[0], strength.value_or(0), most);
    elem("strength").setTitle(strength ? percentText(*strength * 100. / most) : "");
  }

  void onStrengthKnown(const G2C_ITEM_MASK_FORGE_VALUE& message) {
    strength = message.value;
    refresh();
  }

  void onClickSendMsgDuanzao() {
    const MaskAdvanceConfig& step = *nextStep();
    if (canPay({{step.material, step.count}, {POWDER, step.powder}}, showAgain()))
      ask(Localize_cns("MASK_STRONGTH6"), {&MaskRebuildFrame::forge, this});
  }
  void forge() { Send<C2G_ITEM_MASK_FORGE>({piece().data.id, elem<HolyWater>("water").chosen() != 0}); }

  void refreshSuccess(const G2C_ITEM_MASK_FORGE& message) {
    if (message.result != 1) return tip("MASK_STRONGTH_FAILED");
    hideWnd();
    if (const Item* mask = ItemSystem::getInstance().find(message.newItem)) showItemHint(*mask, {320, 480});
  }

  int stage() const { return equipRules().legend(piece().data.entry)->stage; }
  const MaskAdvanceConfig* nextStep() const { return findBy(steps, &MaskAdvanceConfig::stage, stage()); }

  const std::vector<MaskAdvanceConfig> steps = tableRows<MaskAdvanceConfig>(MASK_STEPS);
  std::optional<int> strength;  // nothing before the server has told it
};

REGISTER_WND(MaskRebuildFrame);

}  // namespace

void showMaskRebuildFrame(const Item& piece) { windowOf<MaskRebuildFrame>().onSetItemAndShow(piece); }
