// A word for the fights that other features bring: what their callbacks would do is told as a tip.

#include "game/logic/message/MsgSystem.h"
#include "game/logic/ui/Campaign/ActivityFightFrame.h"
#include "game/logic/ui/Campaign/CampaignInfoFrame.h"
#include "story/Word.h"

namespace {

using story::Line;
using story::Player;

// The handler keeps the pointer and not the text, so the text must outlive it, as the string
// literals below do.
Handler<> tell(const char* text) {
  return {[text] { MsgSystem::AddTagTips(text); }};
}

// One preview serves every entry of FIGHTS, so the fights differ only in their frames and
// callbacks.
const FightPreview FIGHT{
    .title = "Night watch", .enemy = {5001, 0, 5002, 0, 5003}, .camLevel = 12, .prize = {"40041", "1001_3", 2}};

// The key is the word that follows "before" in a line. The lambdas capture nothing, which is what
// lets them be stored as plain function pointers.
const std::map<std::string, void (*)()> FIGHTS{
    {"activity",
     [] {
       showActFightFrame({.preview = FIGHT,
                          .consumeStr = "#lime2#rf tries left today",
                          .queueType = BattleQueueType::DailySix,
                          .fight = tell("fight")});
     }},
    {"task", [] { showCampaignInfoFrame({.showType = ShowType::petTask, .preview = FIGHT, .fight = tell("fight")}); }},
    {"tower",
     [] {
       showCampaignInfoFrame({.showType = ShowType::SkyTower,
                              .preview = FIGHT,
                              .fight = tell("fight"),
                              .back = tell("back"),
                              .edit = tell("edit"),
                              .firstPrizes = {{40041, 2}, {DIAMONDS, 50}, {40001, 3}, {40004, 1}}});
     }},
};

const story::Word BEFORE("before", [](Player& p, Line& l) {
  // An unknown name gives a null pointer, so the check has to stay ahead of the call that
  // dereferences it.
  const auto* show = engine::valueAt(FIGHTS, l.word());
  story::expect(show, "there is no such fight");
  p.engine.call("story", *show);
  p.wait(0.5);
});

}  // namespace
