#pragma once

#include "game/logic/activity/Instances.h"
#include "game/logic/ui/BaseWnd.h"
#include "game/net/Team.h"
#include "rules/BattleQueueType.h"

struct LineupCallbacks;

// The room of an instance: the leader of the wave, whom a tap attacks, and the skills that help against him.
class InstanceRoom : public BaseWnd {
 protected:
  struct Skill {
    int id;
    const char *icon, *nameKey, *tipKey;
  };
  static std::vector<Skill> skillsOfTeams();  // of the ruins and of the knights
  struct Face {
    Instance instance;
    const char* ground;
    BattleQueueType queue;
    ConfigTeamStatus activity;  // None: everybody goes there alone
    std::vector<Skill> skills;
    const char* layerKey = "RUIN_ZONE_TIPS4";
    const char* nobodyKey = "";  // told to whoever would fight without a pet
    bool hasBubble = false;      // around what the leader says
    Point stands = {0, -110};    // from the middle of his viewer's foot
    float size = 1.5f;
  };
  explicit InstanceRoom(Face face) : face_(std::move(face)) {}
  bool hasSubject() const override { return instance().isStart(); }
  void build();
  void onShow() override;
  void onHide() override;
  void refresh() override;
  LayeredInstance& instance() const { return LayeredInstance::of(face_.instance); }
  const G2C_INSTANCE_FIELD& field() const { return *instance().getFieldInfo(); }
  const LayerConfig* layer() const { return layerOf(face_.instance, field().layer); }
  int wave() const;

  virtual void onLeave() = 0;
  virtual LineupCallbacks lineupRules();  // who may fight
  void leave();

 private:
  void updateWnd(const Instance& changed);
  void showSkills();
  void showMonster();
  void onFight();
  void showTeamMember();
  void onTeamToFight();
  void fightToMonster();
  const Skill* skillAt(size_t cell) const;
  void onSkill(const GuiArgs& args);
  void explainSkill(int cell);
  const Face face_;
  std::vector<const Skill*> shown_;  // by cell
};
