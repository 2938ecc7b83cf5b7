/*
 * Offers what can be done with one member of the hero's combat team: look at him, hand over the
 * lead or expel him. showWith() keeps copies of his id and name before the window opens, so it
 * doesn't depend on the member list afterwards. The last two actions share decide(), which differs
 * only in message and question.
 */
#include "game/logic/ui/Bonds/ZhanDuiPopButtonFrame.h"

#include "game/logic/bonds/CombatTeam.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/role/Hero.h"
#include "game/logic/text/XmlConverter.h"
#include "game/logic/ui/PlayerInfo/PlayerAllInfoFrame.h"
#include "game/logic/ui/WngMrg.h"
#include "game/net/GameNetDispatcher.h"

namespace {

struct ZhanDuiPopButtonFrame final : BaseWnd {
  void showWith(const CombatTeamMember& member) {
    playerId = member.roleId;
    name = member.roleName;
    showWnd();
  }
  // An id of 0 means that no member has been chosen yet.
  bool hasSubject() const override { return playerId; }

  void onLoad() override {
    buildPlate({340, 300});
    CreateElem({
        panel("bg", "black_bg1", {24, 14, 292, 272}),
        button("playerInfo", "anNiu2_default", {50, 27, 240, 78}, &ZhanDuiPopButtonFrame::onPlayerInfo)
            .says("VIP_TEAM_PLAYER_INFO", "ht_22_cc_stroke"),
        button("zhuanRang", "anNiu2_default", {50, 111, 240, 78}, &ZhanDuiPopButtonFrame::onZhuanRang)
            .says("VIP_TEAM_ZHUAN_RANG", "ht_22_cc_stroke"),
        button("kaichu", "anNiu7_default", {50, 195, 240, 78}, &ZhanDuiPopButtonFrame::onKaichu)
            .says("VIP_TEAM_KAI_CHU", "ht_22_cc_stroke"),
    });
  }

  void onPlayerInfo() {
    popShowWnd();
    UI_OpenPlayerInfoFrameByInfo(playerId, BattleQueueType::ChampionDefence);
  }
  void onZhuanRang() { decide<C2G_COMBATTEAM_ABDICATE>("CONFIRM_TO_ZHUANG_RANG"); }
  void onKaichu() { decide<C2G_COMBATTEAM_EXPEL>("CONFIRM_TO_KAI_CHU"); }

  // A leader is asked first. To anybody else the server says that he may not.
  template <class Message>
  void decide(const char* question) {
    // The id is copied now, because showWith() may set another member before the question is
    // answered.
    const auto act = [this, id = playerId] {
      Send<Message>({id});
      popShowWnd();
    };
    // The question comes only if the hero leads the team and the member isn't himself. Otherwise
    // the message goes out at once.
    const bool decides = CombatTeam::getInstance().isLeader() && playerId != GetHeroProperty(HERO_ID);
    decides ? ask(Localize_cns(question, XmlConverter::escape(name)), act) : act();
  }

  int64_t playerId = 0;
  std::string name;  // also of a member who has left meanwhile
};

REGISTER_WND(ZhanDuiPopButtonFrame);

}  // namespace

void showZhanDuiPopButtonFrame(const CombatTeamMember& member) { windowOf<ZhanDuiPopButtonFrame>().showWith(member); }
