// The way into the knights' trial, which pays in points for their shop: all of them to a team, half to who comes alone.

#include "game/logic/message/MsgSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/ui/Instances/InstanceWnd.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/NumberBox.h"

namespace {

struct KnightCopyFrame final : InstanceWnd {
  void onLoad() override {
    build({.instance = Instance::KnightCopy,
           .titleKey = "HORSEMAN_TEXT",
           .ground = "knightsGate_8",
           .rules = "qishituanfuben"});
    elem("layer").setVisible(false);  // its number is a picture
    CreateElem({
        label("layer_before", "ht_24_rc_stroke", {150, 88, 130, 50}).says("HORSEMAN_NUM").colour("gold"),
        area("layer_number", {288, 93, 100, 40}).untouched(),
        label("layer_after", "ht_24_lc_stroke", {340, 88, 150, 50}).says("HORSEMAN_SECOND").colour("gold"),
        label("change", "ht_20_cc_stroke", {60, 360, 520, 36}).colour("orange"),
        label("team_text", "ht_22_lc_stroke", {40, 58, 340, 40}).in("preview").says("HORSEMAN_PRIZETEAM"),
        picture("team_icon", "qiShi_jiFen", {390, 60, 36, 36}).in("preview"),
        label("team_point", "ht_22_lc_stroke", {434, 58, 130, 40}).in("preview").colour("gold"),
        label("lone_text", "ht_22_lc_stroke", {40, 112, 340, 40}).in("preview").says("HORSEMAN_PRIZELONE"),
        picture("lone_icon", "qiShi_jiFen", {390, 114, 36, 36}).in("preview"),
        label("lone_point", "ht_22_lc_stroke", {434, 112, 130, 40}).in("preview").colour("gold"),
        button("team", "anNiu2_default", {84, 650, 220, 78}, &KnightCopyFrame::onClickTeam).says("HORSEMAN_TEAM"),
        button("enter", "anNiu2_default", {336, 650, 220, 78}, &KnightCopyFrame::onClickEnter).says("HORSEMAN_LONE"),
        button("shop", "anNiu7_default", {190, 752, 260, 90}, &KnightCopyFrame::onClickShop),
        label("shop_text", "ht_24_cc_stroke_saddlebrown", {0, 8, 260, 38}).in("shop").untouched().says("HORSEMAN_SHOP"),
        picture("point_icon", "qiShi_jiFen", {82, 46, 34, 34}).in("shop").untouched(),
        label("point", "ht_22_lc_stroke", {124, 46, 120, 34}).in("shop").untouched().colour("gold"),
    });
  }

  void refresh() override {
    InstanceWnd::refresh();
    const bool isCleared = instance().isCleared();  // whoever has come back since hears that from the server
    elem("team").setGrey(teamRefusal() || isCleared);
    elem("enter").setGrey(loneRefusal() || isCleared);
    const auto& info = instance().getLayerInfo();
    if (!info) return;
    Control& number = elem("layer_number");
    const Size size = DrawImageBoxNumberString(number, "num6_", instance().shownLayer());
    number.setSize(size.w, number.h());
    elem("layer_after").setPos(number.x() + size.w + 8, elem("layer_after").y());
    // Behind the last layer they keep what that one gives, and whoever comes back then reads it, too.
    const bool isBlank = elem("team_point").title().empty();
    if (const LayerConfig* layer = layerOf(Instance::KnightCopy, isBlank ? instance().shownLayer() : info->layer)) {
      elem("team_point").setTitle("x" + numberText(layer->point));
      elem("lone_point").setTitle("x" + numberText(layer->point / 2.0));
    }
    elem("point").setTitle(std::to_string(info->point));
    elem("change").setTitle(info->change == WARNING ? Localize_cns("HORSEMAN_CHANGE", info->change) : "");
  }
  static constexpr int WARNING = 2;  // days before it begins anew

  // He has come out behind the last layer, and the week is still the same.
  bool hasPassed() const {
    const auto& field = instance().getFieldInfo();
    return field && field->layer > rulesOf(Instance::KnightCopy).maxlayer && instance().isCleared();
  }
  // Why the hero may not go there, alone or with his team; nothing while he may.
  const char* loneRefusal() const {
    if (TeamSystem::getInstance().isHaveTeam()) return "RUIN_ZONE_TIPS26";
    return hasPassed() ? "HORSEMAN_PASS" : nullptr;
  }
  const char* teamRefusal() const {
    const TeamSystem& team = TeamSystem::getInstance();
    if (!team.isHaveTeam()) return "HORSEMAN_TEAMCONDITION";
    if (hasPassed()) return "HORSEMAN_PASS";
    const bool follows = team.getTeamState() == ConfigTeamStatus::ACTIVITY_4;
    return follows || team.isCaptain() ? nullptr : "TEAM_TEXT_ONLY_CAPTAIN_ENTER2";
  }
  void onClickEnter() { enterUnless(loneRefusal()); }
  void onClickTeam() { enterUnless(teamRefusal()); }
  void enterUnless(const char* refusal) { refusal ? tip(refusal) : instance().orders.enter(); }
  void onClickShop() { openWindow("KnightShopFrame"); }
};

REGISTER_WND(KnightCopyFrame);
const RegisterMenuButton KNIGHTS({.menu = "SecondMenuFrame",
                                  .name = "knightCopy",
                                  .titleKey = "MENU_KNIGHTS",
                                  .image = "menu_knights",
                                  .order = 16,
                                  .window = "KnightCopyFrame",
                                  .function = GuideFuncDefine::FIELD_FUNC_KNIGHTS,
                                  .tips = "knights"});

}  // namespace
