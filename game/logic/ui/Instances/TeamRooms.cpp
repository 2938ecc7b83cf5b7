// The rooms of the ruins and of the knights, alone or with a team.

#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Instances/InstanceRoom.h"
#include "game/logic/ui/Team/TeamQuestions.h"
#include "game/net/GameNetDispatcher.h"

namespace {

constexpr float SMALL = 66, STEP = 90;

struct TeamRoom : InstanceRoom {
  using InstanceRoom::InstanceRoom;

  void onLoad() override {
    build();
    CreateElem({
        label("attack", "ht_20_cc", {170, 600, 300, 40}).onPanel("zhiTiao").says("RUIN_ZONE_TIPS20"),
        area("waves", {167, 74, 306, 82}).untouched(),
        picture("wave_frame", "", {30, 5, SMALL, SMALL}).in("waves").repeated(WAVES, WAVES, {STEP, 0}),
        picture("wave", "", {3, 3, 60, 60}).in("wave_frame"),
    });
  }

  // Who leads the waves of the layer: the current one is large, and those before him are grey.
  void refresh() override {
    InstanceRoom::refresh();
    const LayerConfig* here = layer();
    for (int i = 0; i < WAVES; ++i) {
      const bool isCurrent = i == wave();
      Control &frame = elem("wave_frame", i), &icon = elem("wave", i);
      const bool isThere = here && size_t(i) < here->monsters.size();
      frame.setVisible(isThere && i < shownLeaders());
      frame.setImage(isCurrent ? "kuang_5" : "kuang_1");
      isCurrent ? frame.setSize(76, 76) : frame.setSize(SMALL, SMALL);
      frame.setPos(placeOf(i) - (isCurrent ? 5.f : 0.f), isCurrent ? 0.f : 5.f);
      isCurrent ? icon.setSize(70, 70) : icon.setSize(60, 60);
      if (isThere) icon.setImage(PetSystem::getPetIconImage(here->monsters[size_t(i)]));
      icon.setGrey(i < wave());
    }
  }
  virtual int shownLeaders() const { return WAVES; }
  virtual float placeOf(int leader) const { return 30 + STEP * float(leader); }

  virtual const char* memberLeaves() const = 0;  // the question
  void onLeave() override {
    const TeamSystem& team = TeamSystem::getInstance();
    if (!team.isHaveTeam() || (team.isCaptain() && team.getTeamInfo().size() > 1)) return leave();
    if (team.isCaptain()) return ask(Localize_cns("RUIN_ZONE_TIPS28"), {[this] { leave(); }, this});
    const auto answer = [this](bool goes) {
      if (!goes) return;
      leave();
      Send<C2G_TEAM_QUEUE>({ConfigTeamQueue::UNREADY});
    };
    askMember(Localize_cns(memberLeaves()), {answer, this});
  }
};

struct RuinZoneHouseFrame final : TeamRoom {
  RuinZoneHouseFrame()
      : TeamRoom({.instance = Instance::RuinZone,
                  .ground = "ruinsRoom_4",
                  .queue = BattleQueueType::DailyFour,
                  .activity = ConfigTeamStatus::ACTIVITY_3,
                  .skills = skillsOfTeams()}) {}
  void onLoad() override {
    TeamRoom::onLoad();
    elem("hint").setVisible(false);  // here the skills stand without a line below them
  }
  const char* memberLeaves() const override { return "RUIN_ZONE_TIPS27"; }
};

struct KnightHouseFrame final : TeamRoom {
  KnightHouseFrame()
      : TeamRoom({.instance = Instance::KnightCopy,
                  .ground = "knightsRoom_8",
                  .queue = BattleQueueType::DailyFour,
                  .activity = ConfigTeamStatus::ACTIVITY_4,
                  .skills = skillsOfTeams(),
                  .nobodyKey = "TEXT_TIPS_NO_PET"}) {}
  const char* memberLeaves() const override { return "HORSEMAN_RETURN"; }

  // Of the knights the first one alone is shown, who steps aside when he has been beaten.
  int shownLeaders() const override { return 1; }
  float placeOf(int) const override { return wave() ? 30 : 30 + STEP; }

  // Without any pet in his lineup the hero cannot face the knights.
  LineupCallbacks lineupRules() override { return {.clickConfirmCallback = &KnightHouseFrame::onSetFightArray}; }
  static bool onSetFightArray() {
    const bool isEmpty = std::ranges::all_of(getCurPetArrayList(), [](int pet) { return pet == 0; });
    if (isEmpty) tip("TEXT_TIPS_NO_PET");
    return !isEmpty;
  }
};

REGISTER_WND(RuinZoneHouseFrame);
REGISTER_WND(KnightHouseFrame);

}  // namespace
