/*
 * Home window of the player's companion, with its figure, experience, skills, gear and pearls, and
 * the ways to the windows that deal with them. It shows the first record in FairySystem and keeps
 * no copy: refresh() and the handlers ask fairy() again and give up if there is none. Feeding and
 * following send a message to the server, and the display changes when an update comes back. Three
 * panes share one place, and showTab decides which of them is seen. Below, the window is entered
 * in the second menu and the uses of two items are set up.
 */
#include "game/logic/ui/Fairy/FairyListFrame.h"

#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/RoleSystem.h"
#include "game/logic/text/Figures.h"
#include "game/logic/text/Localize.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Fairy/FairyEquipDecomposeFrame.h"
#include "game/logic/ui/Fairy/FairyEquipFrame.h"
#include "game/logic/ui/Fairy/FairyEquipOperateFrame.h"
#include "game/logic/ui/Fairy/FairyEquipResonanceFrame.h"
#include "game/logic/ui/Fairy/FairyFigure.h"
#include "game/logic/ui/Fairy/FairyPearlFrame.h"
#include "game/logic/ui/Fairy/FairyPropertyFrame.h"
#include "game/logic/ui/Fairy/FairyRemakeFrame.h"
#include "game/logic/ui/Fairy/FairySkillListFrame.h"
#include "game/logic/ui/Fairy/FariyPromoteSkillListFrame.h"
#include "game/logic/ui/Fairy/GearSlots.h"
#include "game/logic/ui/Fairy/MagicEquipExchangeFrame.h"
#include "game/logic/ui/Item/UseItem.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/logic/ui/kit/IconTabs.h"
#include "game/logic/ui/kit/ItemHint.h"
#include "game/logic/ui/kit/ItemIcon.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/UnfoldWnd.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr Rect PANE{20, 456, 600, 122};
constexpr float SLOT = 92;
// Counts the panes, not the tabs: pane3 is created even when pearls are closed and its tab is
// missing.
constexpr int PANES = 3;

struct FairyListFrame final : UnfoldWnd {
  void onLoad() override {
    buildScreen("FAIRY_HOME", {.look = "Wnd/template12", .layer = Layer::Top, .size = {640, 800}, .overMenu = true});
    elem("return").setTitle(Localize_cns("BUTTON_CLOSE") + " ");  // clear of its arrow
    CreateElem({
        area("content", {0, 0, 640, 696}),
        button("followBtn", "jl_genSui1", {56, 130, 70, 70}, &FairyListFrame::setFollowHero),
        label("followTitle", "ht_18_cc_stroke", {26, 204, 130, 28}),
        button("equipResonanceBtn", "anNiu7_default", {470, 408, 140, 46}, &FairyListFrame::onOpenEquipResonanceFrame)
            .says("EQUIP_RESONANCE", "ht_18_cc_stroke"),
    });
    // Read once while loading: it decides whether the third tab and the pearl button are there at
    // all. Whether the button is grey is another question, which refresh() asks through
    // hasPearls().
    const bool pearls = RoleSystem::chenkFunctionIsOpen("fairyPearl");
    // All of these are children of "content", so refresh() can hide them together while there is
    // no companion.
    CreateElem(
        {
            panel("stage", "tips", {20, 68, 600, 236}),
            control<FairyFigure>("selectedFairyViewer", {170, 84, 300, 184}),
            label("hero_level", "ht_20_cc_stroke", {200, 72, 240, 30}).colour("gold"),
            label("level", "ht_20_cc_stroke", {200, 268, 240, 30}),
            button("abilityBtn", "jl_nengLi", {548, 82, 54, 54}, &FairyListFrame::openPropertyWnd),
            button("pearlBtn", "anNiu7_default", {480, 148, 126, 66}, &FairyListFrame::onClickFairyPearl)
                .says("PEARL_TEXT1"),
            button("promoteBtn", "anNiu7_default", {480, 220, 126, 66}, &FairyListFrame::onClickPromoteSkill)
                .says("FAIRY_PROSKILL_TITLE7"),
            label("exp_title", "ht_20_rc", {20, 308, 120, 30}).says("JINGYAN"),
            panel("exp_bg", "jinDuTiao", {150, 310, 440, 26}),
            picture("jingYanBar", "zjcb_loading1", {152, 312, 436, 22}),
            label("exp", "ht_18_cc_stroke", {150, 308, 440, 30}),
            picture("gift_frame", "kuang_1", {35, 341, 68, 68}),
            control<ItemIcon>("giftImg", {40, 346, 58, 58}),
            label("giftNum", "ht_24_lc", {112, 358, 100, 36}),
            button("lowGradeDev", "anNiu2_default", {226, 342, 180, 66}, &FairyListFrame::onLowGradeDev)
                .says("LOW_GRADE_DEV"),
            button("useAll", "anNiu2_default", {418, 342, 180, 66}, &FairyListFrame::onUseAll).says("FAIRY_USE_ALL"),
            control<IconTabs>("menu", {20, 410, 444, 44}).on(CHECK_CHANGE, &FairyListFrame::onMenuClick),
            area("pane1", PANE),
            panel("frame", "kuang_1", {14, 8, SLOT + 10, SLOT + 10})
                .in("pane1")
                .repeated(FAIRY_MAIN_SLOTS, FAIRY_MAIN_SLOTS, {120, 0}),
            button("skillIcon_", "", {5, 5, SLOT, SLOT}, &FairyListFrame::onMainSkill).in("frame"),
            control<GearSlots>("pane2", PANE),
            area("pane3", PANE),
            panel("pearl_frame", "kuang_1", {14, 8, SLOT + 10, SLOT + 10})
                .in("pane3")
                .repeated(FAIRY_SLOTS - FAIRY_MAIN_SLOTS, FAIRY_MAIN_SLOTS, {120, 0}),
            button("pearl_skillIcon_", "", {5, 5, SLOT, SLOT}, &FairyListFrame::onPearlSkill).in("pearl_frame"),
            button("remake", "anNiu2_default", {20, 588, 146, 66}, &FairyListFrame::openRemakeWnd).says("FAIRY_REMAKE"),
            button("exchange", "anNiu2_default", {171, 588, 146, 66}, &FairyListFrame::goToExchange)
                .says("MAGIC_WEAPON_EXCHANGE"),
            button("decompose", "anNiu2_default", {322, 588, 146, 66}, &FairyListFrame::goToDecompose)
                .says("MAGIC_WEAPON_DECOMPOSE"),
            button("strengthen", "anNiu2_default", {473, 588, 146, 66}, &FairyListFrame::goToStrengthen)
                .says("MAGIC_WEAPON_STRENGTHEN"),
            richText("tips", {24, 664, 490, 120}),
        },
        &elem("content"));
    elem<ItemIcon>("giftImg").isFramed = false;
    elem<ItemIcon>("giftImg").onTap({&FairyListFrame::onItemIconClick, this});
    // The slots report the type of gear, not an index, so the handler needs no conversion.
    elem<GearSlots>("pane2").tapped = [this](opItemType slot) { onEquipClick(slot); };
    AddRdContent(elem<RichDisplayer>("tips"),
                 "#GANTANHAO" + Localize_cns("FAIRY_LEVEL_TIPS1") + "#br#GANTANHAO" + Localize_cns("FAIRY_LEVEL_TIPS2"),
                 {.defalut_font = "ht_18_lc"});
    std::vector<IconTabs::Face> panes{{"menu1", "tongYong_biaoQianI1con3", "tongYong_biaoQianI1con4"},
                                      {"menu2", "tongYong_biaoQianI1con2", "tongYong_biaoQianI1con"}};
    // Has to stay last: the index of a tab is also the index of its pane.
    if (pearls) panes.push_back({"menu3", "lzft_bticon01", "lzft_bticon01"});
    elem<IconTabs>("menu").show(std::move(panes));
    elem("pearlBtn").setVisible(pearls);
    elem("promoteBtn").setVisible(RoleSystem::chenkFunctionIsOpen("fairyPromote"));
    refreshOn(FAIRY_UPDATE, ITEM_UPDATE, HERO_INFO_UPDATE);
    beginsAnew = true;
    closesInto = "SecondMenuFrame/fairy";
    // Chooses the first tab, which needs the tabs and panes made above. Without it all panes would
    // lie on top of each other.
    forget();
  }

  void forget() override { showTab(0); }

  void onHide() override {
    GuideSystem::getInstance().leaveWaiting("fairySkill");  // it has no red dots of its own that would lead on
    // This also resets the model and the list of lights, so the next refresh builds the figure
    // from nothing.
    elem<FairyFigure>("selectedFairyViewer").leave();
    UnfoldWnd::onHide();
  }

  // The first companion in the list, or null when there is none. The pointer leads into the
  // system's own list, so ask again rather than keep it past an update.
  static const FairyRecord* fairy() {
    const auto& all = FairySystem::getInstance().getFairyList();
    return all.empty() ? nullptr : &all.front();
  }

  // --- what is to be seen

  void refresh() override {
    const FairyRecord* own = fairy();
    // This comes before the return, so that the content is hidden when there is no companion and
    // comes back with the first one.
    elem("content").setVisible(own);
    if (!own) return;
    elem("pearlBtn").setGrey(!hasPearls());
    // Without a model the viewer is left as it is. With the same model as before, show() just adds
    // lights that are missing.
    if (FairySystem::getInstance().model(*own)) elem<FairyFigure>("selectedFairyViewer").show(*own, true);
    // The title names what a tap will do, not the present state: a companion in state unfollow
    // offers FOLLOW_HERO. In other states the button keeps its last look.
    if (own->state == follow || own->state == unfollow) {
      elem("followBtn").setImage(own->state == unfollow ? "jl_genSui2" : "jl_genSui1");
      elem("followTitle").setTitle(Localize_cns(own->state == unfollow ? "FOLLOW_HERO" : "CANCEL_FOLLOW_HERO"));
    }
    elem("hero_level").setTitle("LV " + std::to_string(GetHeroProperty(HERO_LEVEL)));
    elem("level").setTitle(Localize_cns("FAIRY_LEVEL", own->level));
    elem<ItemIcon>("giftImg").show(FAIRY_FOOD);
    elem("giftNum").setTitle(countText(food()));
    showExperience(*own);
    showSkills(*own);
    elem<GearSlots>("pane2").show(*own, true);
  }

  // Below the highest level this shows, say, 120/400 and a bar filled to that share. At the
  // highest level the bar gets 1 of 1, so it is full whatever xp is left, and both feeding buttons
  // turn grey.
  void showExperience(const FairyRecord& own) {
    const FairyExpConfig* level = valueAt(FairySystem::getInstance().tables().levels, own.level);
    // A level without an entry in the table leaves the bar and the text as they were.
    if (!level) return;
    const bool grown = own.level >= opFairyConfig::MaxLevel;
    for (const char* feeds : {"lowGradeDev", "useAll"}) elem(feeds).setGrey(grown);
    setBar(*elem("jingYanBar").draws()[0], grown ? 1 : own.xp, grown ? 1 : level->exp);
    elem("exp").setTitle(grown ? Localize_cns("MOST") : std::to_string(own.xp) + "/" + std::to_string(level->exp));
  }

  void showSkills(const FairyRecord& own) {
    const FairySystem& system = FairySystem::getInstance();
    for (int slot = 1; slot <= FAIRY_SLOTS; ++slot) {
      const int skill = own.skillAt(slot);
      // A closed slot looks closed even if a skill is recorded for it. An open one shows its
      // skill, or "jiaHao" while it is empty.
      iconOf(slot).setImage(!system.isSlotOpen(own, slot) ? "zjcb_bg6" : skill ? system.getSkillIcon(skill) : "jiaHao");
    }
  }
  // Slots count from 1 and run on from the main ones to those of the pearls, while the controls
  // count from 0 in each of two rows. The first slot after FAIRY_MAIN_SLOTS is therefore
  // "pearl_skillIcon_" 0. onMainSkill and onPearlSkill turn this round and must be changed along
  // with it.
  Control& iconOf(int slot) {
    return slot > FAIRY_MAIN_SLOTS ? elem("pearl_skillIcon_", slot - FAIRY_MAIN_SLOTS - 1)
                                   : elem("skillIcon_", slot - 1);
  }

  void onMenuClick(const GuiArgs& args) { showTab(args.index); }
  void showTab(int index) {
    elem<IconTabs>("menu").choose(index);
    // Index 0 belongs to "pane1". The loop also hides the pane whose tab may be missing.
    for (int i = 0; i < PANES; ++i) elem("pane" + std::to_string(i + 1)).setVisible(i == index);
    // Resonance concerns worn gear, so its button goes with the gear pane. It isn't a child of
    // that pane and has to be switched by itself.
    elem("equipResonanceBtn").setVisible(index == 1);
  }

  // --- food

  static int food() { return ItemSystem::getInstance().ItemCount(FAIRY_FOOD); }

  void onLowGradeDev() { feedStarNectar(false); }
  void onUseAll() { feedStarNectar(true); }
  // The checks go from the companion to the food: one that is fully grown gets the tip even when
  // no food is left, and without food the player is shown how to get some.
  void feedStarNectar(bool all) {
    if (!fairy()) return;
    if (FairySystem::getInstance().isGrownUp()) return tip("FAIRY_LEVEL_REACH_MAX");
    if (!food()) return showHowToGet(FAIRY_FOOD);
    std::vector<FairyFood> bottles;
    // Food may lie in several stacks, and each is sent with its own id. With stacks of 99 and 12,
    // using all sends both with their full counts, while a single feeding sends the first stack
    // with a count of 1.
    for (const Item* item : ItemSystem::getInstance().getStore(DaoJu))
      if (item->data.entry == FAIRY_FOOD && (all || bottles.empty()))
        bottles.push_back({item->data.id, all ? item->data.count : 1});
    Send<C2G_FAIRY_DEVELOP>({fairy()->entryId, std::move(bottles)});
  }
  void onItemIconClick(Point at) { food() ? showItemHint(FAIRY_FOOD, at) : showHowToGet(FAIRY_FOOD); }

  // --- skills and gear

  void onMainSkill(const GuiArgs& args) { onUseSkill(args.index + 1); }
  void onPearlSkill(const GuiArgs& args) { onUseSkill(FAIRY_MAIN_SLOTS + args.index + 1); }
  // An open slot leads to the skills that can go in it. For a closed one the player is told why,
  // and the order matters: a slot that needs an item is answered first, then one without any level
  // to reach, and the levels are named last.
  void onUseSkill(int slot) {
    const FairyRecord* own = fairy();
    if (!own) return;
    if (FairySystem::getInstance().isSlotOpen(*own, slot)) return showFairySkillListFrame(own->id, slot, this);
    const FairySlotConfig* needs = valueAt(FairySystem::getInstance().tables().slots, slot);
    if (!needs) return;
    if (needs->item) return tip("PEARL_TEXT36");
    if (!needs->pearlLevel && !needs->fairyLevel) return tip("PEARL_TEXT27");  // nothing opens it yet
    // With a spirit level and a pearl level both set, the two texts are joined by DOUHAO. With a
    // spirit level of 0, the pearl text stands alone.
    MsgSystem::AddTagTips(
        (needs->fairyLevel ? Localize_cns("PEARL_TEXT35", needs->fairyLevel) + Localize_cns("DOUHAO") : "") +
        Localize_cns("PEARL_TEXT26", needs->pearlLevel));
  }

  void onEquipClick(opItemType type) {
    const FairyRecord* own = fairy();
    if (!own) return;
    // Where the system reports no gear for this slot, the tap leads to the exchange instead of the
    // list of pieces.
    FairySystem::getInstance().notHaveEquip(type) ? showMagicEquipExchangeFrame(MagicKind::Fairy)
                                                  : showFairyEquipFrame(type, own->id, this);
  }

  // --- the other windows

  void setFollowHero() {
    // The message carries entryId, while the windows below are opened with id; the two must not be
    // mixed up. Any state other than unfollow is switched to unfollow.
    if (const FairyRecord* own = fairy())
      Send<C2G_FAIRY_SET_STATE>({own->state == unfollow ? follow : unfollow, own->entryId});
  }
  void openPropertyWnd() {
    if (fairy()) showFairyPropertyFrame(fairy()->id, this);
  }
  static bool hasPearls() { return GuideSystem::getInstance().isFuncOpen(GuideFuncDefine::FIELD_FUNC_PEARLS); }
  // The condition is asked again at the tap, so that a grey button explains itself with a tip
  // instead of opening the window.
  void onClickFairyPearl() { hasPearls() ? showFairyPearlFrame() : tip("PEARL_TEXT25"); }
  void onClickPromoteSkill() {
    if (fairy()) showFariyPromoteSkillListFrame(fairy()->id, this);
  }
  void onOpenEquipResonanceFrame() {
    if (fairy()) showFairyEquipResonanceFrame(fairy()->id);
  }
  void openRemakeWnd() {
    if (fairy()) showFairyRemakeFrame(fairy()->id, this);
  }
  // This and the next two pass a kind of gear and no companion, so they do without the check for
  // fairy().
  void goToExchange() { showMagicEquipExchangeFrame(MagicKind::Fairy); }
  void goToDecompose() { showFairyEquipDecomposeFrame(MagicKind::Fairy); }
  void goToStrengthen() { showFairyEquipOperateFrame(MagicKind::Fairy); }
};

REGISTER_WND(FairyListFrame);
// Turns the system's text key into words for the item's use; null, when there is no objection,
// becomes an empty text.
std::string whyNeedless(const Item& item) {
  const char* why = FairySystem::getInstance().whyNeedless(item.data.entry);
  return why ? Localize_cns(why) : "";
}
const ItemUse FOOD("feedSpirit", nullptr, &whyNeedless), KNOT("fairySlot", nullptr, &whyNeedless);
// Menu and name together make "SecondMenuFrame/fairy", the path that closesInto and
// showFairyListFrame use as well. If one of them is renamed, the others must follow.
const RegisterMenuButton BUTTON_OF_THE_COMPANION({.menu = "SecondMenuFrame",
                                                  .name = "fairy",
                                                  .titleKey = "MENU_FAIRY",
                                                  .image = "touXiang_fairy9103",
                                                  .order = 1,
                                                  .window = "FairyListFrame",
                                                  .tips = "fairy",
                                                  .open = &showFairyListFrame});

}  // namespace

void showFairyListFrame() { windowOf<FairyListFrame>().showOutOf("SecondMenuFrame/fairy"); }
