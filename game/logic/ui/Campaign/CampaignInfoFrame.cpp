#include "game/logic/ui/Campaign/CampaignInfoFrame.h"

#include "game/logic/fight/FightSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Campaign/LineupPanel.h"
#include "game/logic/ui/Common/MsgWaitingFrame.h"
#include "game/logic/ui/Pay/GlodAndPowerBuyFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/Actions.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Pay.h"

namespace {

struct CampaignInfoFrame final : BaseWnd {
  void openOutOf(BaseWnd& map, Control& button) {
    loadWnd();
    unfold = make<FrameExplodeAction>(*mRootFrame, button, Handler<>(&CampaignInfoFrame::popShowWnd, this));
    unfold->showAction();
    showWnd(&map);
  }

  bool hasSubject() const override { return stage(); }
  void closeWnd() override { unfold ? unfold->hideAction() : popShowWnd(); }

  void onLoad() override {
    buildScreen("CAMPAIGN_MAP", Layer::Top);
    CreateElem({
        control<LineupPanel>("panel", {0, 66, 640, 680}),
        picture("consume_icon", "xinXin", {232, 750, 28, 28}),
        label("consume", "ht_20_lc", {268, 748, 300, 32}),
        button("fight", "anNiu15_default", {208, 784, 225, 91}, &CampaignInfoFrame::onStartFight)
            .says("FIGHT_CAMPAIGN_START", "ht_32_cc_stroke"),
    });
    elem<LineupPanel>("panel").onPlace({&CampaignInfoFrame::onEmbattle, this});
    refreshOn(CAMPAIGN_ARRAY_UPDATE, SKILL_COMBINED_UPDATE, PET_UPDATE);
    whileShown(COMBAT_BEGIN_BEFORE, &CampaignInfoFrame::onFightBegin);
  }

  void onShow() override {
    CombinedSkillSystem::getInstance().applyUsedSkillList(BattleQueueType::Campaign);
    BaseWnd::onShow();
  }
  void onHide() override {
    unfold = {};
    BaseWnd::onHide();
  }

  const CampaignStage* stage() const {
    const CampaignSystem& campaign = CampaignSystem::getInstance();
    return campaign.config(campaign.getCurCampaign());
  }

  void refresh() override {
    const CampaignSystem& campaign = CampaignSystem::getInstance();
    elem("title").setTitle(campaign.getCampaignName(stage()->Id));
    elem("consume").setTitle(Localize_cns("FIGHT_CAMPAIGN_TILIXIAOHAO", stage()->consume));
    elem<LineupPanel>("panel").show(
        {.own = campaign.getCampaignArray(BattleQueueType::Campaign),
         .enemy = stage()->enemy,
         .camLevel = stage()->camLevel,
         .prize = stage()->prize,
         .combinedSkills = CombinedSkillSystem::getInstance().getSkillUsed(BattleQueueType::Campaign)});
  }

  void onEmbattle() { pushShowWnd("EmbattleFrame", false); }

  void onStartFight() {
    if (!CampaignSystem::getInstance().isExsitArray(BattleQueueType::Campaign))
      return MsgSystem::AddTagTips(Localize_cns("TEXT_TIPS_NO_PET"));
    if (GetHeroProperty(HERO_POWER) < stage()->consume) {
      showGlodAndPowerBuyFrame(BUY_STAMINA);
      return MsgSystem::AddTagTips(Localize_cns("FIGHT_CAMPAIGN_TILIBUZU"));
    }
    Send<C2G_FIGHT_ENTER_CAMPAIGN>({.index = stage()->Id});
    FireEvent(MSG_WAIT_BEGIN, {});
  }

  void onFightBegin() {
    if (!FightSystem::getInstance().isFightVideo()) hideWnd();
  }

  Own<FrameExplodeAction> unfold;
};

REGISTER_WND(CampaignInfoFrame, {.mode = LOAD_RECYCLE, .stopsHero = true});

}  // namespace

void showCampaignInfoFrame(BaseWnd& map, Control& button) { windowOf<CampaignInfoFrame>().openOutOf(map, button); }
