/*
 * Shows the lineup for a battle that the caller describes, and starts the battle through the
 * caller's handler. The description is stored in config before the window is shown, and forget
 * empties it. refresh combines the caller's preview with the pets and combined skills of the
 * config's queue, and runs again when one of these changes. Apart from hasSubject and forget, the
 * methods that use config read it without a test, so they need one to be set.
 */
#include "game/logic/ui/Campaign/ActivityFightFrame.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/skill/CombinedSkillSystem.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/logic/ui/kit/SlideWnd.h"

namespace {

struct ActivityFightFrame final : SlideWnd {
  void showActFightFrame(ActivityFight wanted) {
    config = std::move(wanted);
    showAnew();
  }

  bool hasSubject() const override { return bool(config); }

  void onLoad() override {
    buildScreen("FIGHT_CAMPAIGN_START", Layer::Top);
    CreateElem({
        control<LineupPanel>("panel", {0, 66, 640, 680}),
        panel("consume_bg", "heiDi", {140, 744, 360, 36}),
        richText("consume", {144, 746, 352, 32}),
        button("fight", "anNiu15_default", {208, 784, 225, 91}, &ActivityFightFrame::onStartFight)
            .says("FIGHT_CAMPAIGN_START", "ht_32_cc_stroke"),
    });
    elem<RichDisplayer>("consume").setCentred(true, true);
    elem<LineupPanel>("panel").onPlace({&ActivityFightFrame::onEmbattle, this});
    refreshOn(CAMPAIGN_ARRAY_UPDATE, PET_LIST_UPDATE);
    whileShown(SKILL_COMBINED_UPDATE, &ActivityFightFrame::onCombinedSkillUpdate);
  }

  void onShow() override {
    // Concerns the skills of this queue. When they change, onCombinedSkillUpdate redraws the
    // lineup.
    CombinedSkillSystem::getInstance().applyUsedSkillList(config->queueType);
    SlideWnd::onShow();
  }
  void forget() override { config = {}; }

  void refresh() override {
    // Works on a copy, so the stored preview stays as the caller gave it and every refresh starts
    // from the same base.
    FightPreview fight = config->preview;
    fight.own = CampaignSystem::getInstance().getCampaignArray(config->queueType);
    fight.combinedSkills = CombinedSkillSystem::getInstance().getSkillUsed(config->queueType);
    elem("title").setTitle(fight.title);
    elem<LineupPanel>("panel").show(fight);
    AddRdContent(elem<RichDisplayer>("consume"), config->consumeStr,
                 {.defalut_font = "ht_24_cc", .no_change_font = true});
    // Without a cost the dark strip goes too, or it would stay behind as an empty bar.
    for (const char* name : {"consume", "consume_bg"}) elem(name).setVisible(!config->consumeStr.empty());
  }

  void onCombinedSkillUpdate(const LineupSkills& skills) {
    // News about another queue's skills does not touch this lineup.
    if (skills.queueType == config->queueType) refresh();
  }
  void onEmbattle() { showEmbattleFrame(config->queueType); }

  void onStartFight() {
    if (!CampaignSystem::getInstance().isExsitArray(config->queueType)) return tip("TEXT_TIPS_NO_PET");
    // The handler is copied first, because the call may lead to forget(), which would destroy the
    // one inside config while it runs.
    const Handler<> fight = config->fight;
    fight();
    hideWnd();
  }

  std::optional<ActivityFight> config;
};

REGISTER_WND(ActivityFightFrame, {.mode = LOAD_RECYCLE});

}  // namespace

void showActFightFrame(ActivityFight fight) { windowOf<ActivityFightFrame>().showActFightFrame(std::move(fight)); }
