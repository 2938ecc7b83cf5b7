#include "game/logic/ui/EquipMake/EquipAddStarFrame.h"

#include <algorithm>

#include "game/logic/activity/ActivitySystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/ui/EquipMake/WorkshopWnd.h"
#include "game/logic/ui/kit/Bar.h"
#include "game/logic/ui/kit/FunTipsFrame.h"
#include "game/net/Equip.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr int IN_ROW = 4;
constexpr float CELL = 84, STEP = 130;

// How many of an item there are and how many it takes. A tap tells where to get what is missing altogether.
struct StarMaterial final : ItemIcon {
  using ItemIcon::ItemIcon;
  void setMaterial(const Value& material, WngMrg::Names windows) {
    quality = int(material[size_t(2)].whole());
    showAgain = std::move(windows);
    show(int(material[size_t(0)].whole()));
    setCount(std::to_string(ItemSystem::getInstance().ItemCount(entry())) + "/" +
             std::to_string(material[size_t(1)].whole()));
  }
  void tapped(Point) override {
    if (!ItemSystem::getInstance().ItemCount(entry(), quality)) showHowToGet(entry(), showAgain, quality);
  }

  int quality = 0;
  WngMrg::Names showAgain;
};

// Tries to add a star to a piece.
struct EquipAddStarFrame final : WorkshopWnd {
  void onLoad() override {
    buildScreen("EQUIP_ADD_STAR", Layer::Modal);
    buildNextStep();
    CreateElem({
        richText("powder", {40, 74, 560, 34}),
        panel("cost", "tips_xinXiDi02", {20, 456, 600, 250}),
        label("cost_title", "ht_24_cc_stroke", {0, 10, 600, 36}).in("cost").says("ADD_STAR_COST"),
        area("materials", {0, 58, 600, 130}).in("cost"),
        richText("price", {0, 200, 600, 40}).in("cost"),
        label("rate_title", "ht_20_rc", {30, 722, 190, 32}).says("SUCCESS_RATE"),
        panel("rate_bg", "huDongJinDuDi", {236, 728, 260, 22}),
        picture("rate", "huDongJinDuDiTiao", {236, 728, 260, 22}),
        label("rate_text", "ht_20_lc", {510, 722, 90, 32}).colour("lime"),
        button("star_btn", "anNiu2_default", {200, 770, 240, 78}, &EquipAddStarFrame::onClickAddStar)
            .says("READY_TO_ADD_STAR"),
    });
    materials.clear();
    for (const char* line : {"powder", "price"}) elem<RichDisplayer>(line).setCentred(true, true);
    refreshOn(ITEM_UPDATE, HERO_INFO_UPDATE, PUSH_ACTIVITY_REFRESH);
  }

  void refresh() override {
    WorkshopWnd::refresh();
    AddRdContent(elem<RichDisplayer>("powder"), purseText(POWDER));
    const StarStep* step = nextStep();
    elem("cost").setVisible(step);
    setSuccessRateBar(step ? step->rate : 0);
    if (!step) return showNextStep(nullptr);
    const Own<Item> next = copyOf(piece());
    ++next->data.equip_star;
    showNextStep(next.get());
    showMaterials(step->material.items());
    AddRdContent(elem<RichDisplayer>("price"), priceText({{POWDER, step->powder}, {COINS, fundsOf(*step)}}));
  }

  void showMaterials(const std::vector<Value>& needed) {
    Control& parent = elem("materials");
    for (size_t i = materials.size(); i < needed.size(); ++i) {
      materials.emplace_back(&parent.add<StarMaterial>("material" + std::to_string(i + 1)));
      materials.back()->setSize(CELL, CELL);
    }
    const float left = (parent.w() - STEP * float(std::min<size_t>(needed.size(), IN_ROW)) + STEP - CELL) / 2;
    for (size_t i = 0; i < materials.size(); ++i) {
      materials[i]->setVisible(i < needed.size());
      if (!materials[i]->isVisible()) continue;
      materials[i]->setPos(left + STEP * float(i % IN_ROW), STEP * float(i / IN_ROW));
      materials[i]->setMaterial(needed[i], showAgain());
    }
  }

  void setSuccessRateBar(int rate) {
    setBar(*elem("rate").draws()[0], rate, 100);
    elem("rate_text").setTitle(std::to_string(rate) + "%");
  }

  void onClickAddStar() {
    const StarStep* step = nextStep();
    if (!step) return;
    if (piece().data.enhance_level < step->enhanceLevel) return tip("EQUIP_LEVEL_CANNOT_ADD_STAR", step->enhanceLevel);
    if (canPay(prizesOf(step->material)) && canPay({{POWDER, step->powder}, {COINS, fundsOf(*step)}}, showAgain()))
      Send<C2G_EQUIP_ADD_STAR>({piece().data.id});
  }

  const StarStep* nextStep() const { return equipRules().starStep(piece().data.equip_star); }
  static int fundsOf(const StarStep& step) { return EquipRules::starFunds(step, Workshop::isWeek("JXXT")); }

  std::vector<Ref<StarMaterial>> materials;
};

REGISTER_WND(EquipAddStarFrame);

}  // namespace

void showEquipAddStarFrame(const Item& piece) { windowOf<EquipAddStarFrame>().onSetItemAndShow(piece); }
