// The rooms of the ruins and of the knights, alone or with a team.

#include "game/logic/message/MsgSystem.h"
#include "game/logic/team/TeamSystem.h"
#include "game/logic/ui/Campaign/EmbattleFrame.h"
#include "game/logic/ui/Instances/InstanceRoom.h"
#include "game/logic/ui/kit/UIPetIconBox.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct TeamRoom : InstanceRoom {
  using InstanceRoom::InstanceRoom;

  void onLoad() override {
    build();
    CreateElem({control<UIPetIconBox>("wave", {205, 80, 60, 60}).repeated(WAVES, WAVES, {90, 0}).untouched()});
  }

  // Who leads the waves of the layer: the current one is large, and those before him are grey.
  void refresh() override {
    InstanceRoom::refresh();
    constexpr float SMALL = 60, LARGE = 70;
    const LayerConfig* here = layer();
    for (int i = 0; i < WAVES; ++i) {
      auto& icon = elem<UIPetIconBox>("wave", i);
      const float size = i == wave() ? LARGE : SMALL;
      icon.setSize(size, size);
      icon.setPos(middleOf(i) - size / 2, 110 - size / 2);
      if (here) icon.setPetIcon(here->monsters.at(size_t(i)), PetIconType::MONSTER);
      icon.setGrey(i < wave());
      icon.setVisible(i < shownLeaders());
    }
  }
  virtual int shownLeaders() const { return WAVES; }
  virtual float middleOf(int icon) const { return 230 + 90 * float(icon); }

  virtual const char* memberLeaves() const = 0;  // the question
  void onLeave() override {
    const TeamSystem& team = TeamSystem::getInstance();
    if (!team.isHaveTeam() || (team.isCaptain() && team.getTeamInfo().size() > 1)) return leave();
    if (team.isCaptain()) return ask(Localize_cns("RUIN_ZONE_TIPS28"), {[this] { leave(); }, this});
    ask(Localize_cns(memberLeaves()), {[this] {
                                         leave();
                                         Send<C2G_TEAM_QUEUE>({ConfigTeamQueue::UNREADY});
                                       },
                                       this});
  }
};

struct RuinZoneHouseFrame final : TeamRoom {
  RuinZoneHouseFrame()
      : TeamRoom({.instance = Instance::RuinZone,
                  .ground = "ruinsRoom_4",
                  .queue = BattleQueueType::DailyFour,
                  .activity = ConfigTeamStatus::ACTIVITY_3,
                  .skills = skillsOfTeams()}) {}
  const char* memberLeaves() const override { return "RUIN_ZONE_TIPS27"; }
};

struct KnightHouseFrame final : TeamRoom {
  KnightHouseFrame()
      : TeamRoom({.instance = Instance::KnightCopy,
                  .ground = "knightsRoom_8",
                  .queue = BattleQueueType::DailyFour,
                  .activity = ConfigTeamStatus::ACTIVITY_4,
                  .skills = skillsOfTeams()}) {}
  const char* memberLeaves() const override { return "HORSEMAN_RETURN"; }

  // They show the first of them alone, who steps aside when he has been beaten.
  int shownLeaders() const override { return 1; }
  float middleOf(int) const override { return wave() ? 230 : 320; }

  // The knights do not fight against nobody.
  LineupCallbacks lineupRules() override {
    return {.clickConfirmCallback = {[] {
              const Lineup& lineup = getCurPetArrayList();
              const bool empty = std::ranges::all_of(lineup, [](int pet) { return pet == 0; });
              if (empty) tip("TEXT_TIPS_NO_PET");
              return !empty;
            }}};
  }
};

REGISTER_WND(RuinZoneHouseFrame, {.stopsHero = true});
REGISTER_WND(KnightHouseFrame, {.stopsHero = true});

}  // namespace
