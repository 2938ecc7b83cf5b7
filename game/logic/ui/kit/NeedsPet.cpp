/*
 * Opens the lineup editor for a queue and, from its callbacks, opens it again while isExsitArray
 * finds no lineup there. The repetition is a new call from a callback, not a loop, so other input
 * goes on in between. showEmbattleWithPet asks in a dialog first, after confirming and after
 * returning; showEmbattleForHelp reacts to confirming alone.
 */
#include "game/logic/ui/kit/NeedsPet.h"

#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetSystem.h"
#include "game/logic/ui/BaseWnd.h"

void showEmbattleWithPet(BattleQueueType queue, BaseWnd& from, Handler<> sure, Handler<> again,
                         std::optional<int64_t> endTime) {
  const auto check = [queue, &from, sure, again, endTime] {
    if (!from.isVisible() || CampaignSystem::getInstance().isExsitArray(queue)) return;
    if (PetSystem::getInstance().getPetInfoList().empty()) return;  // else he is asked for ever
    MsgSystem::ConfirmDialog_YES(Localize_cns("HUNDUNSHIJIE21"),
                                 {[queue, &from, sure, again, endTime](bool yes) {
                                    if (!yes) return;
                                    // A given `again` replaces the reopening, so any further round
                                    // is its own affair. Without one, the same queue, `sure` and
                                    // `endTime` are passed on.
                                    again ? again() : showEmbattleWithPet(queue, from, sure, {}, endTime);
                                  },
                                  &from});
  };
  showEmbattleFrame(queue, {.confirmCallback = {[queue, check, sure](BattleQueueType, const Lineup&, bool stays) {
                                                  if (stays) return;
                                                  // `sure` needs a lineup that exists by now. The
                                                  // check that follows then ends at its first line,
                                                  // unless `sure` has changed that.
                                                  if (CampaignSystem::getInstance().isExsitArray(queue)) sure();
                                                  check();
                                                },
                                                &from},
                            .returnCallback = {[check](BattleQueueType) { check(); }, &from},
                            .endTime = endTime});
}

void showEmbattleForHelp(BattleQueueType queue, BaseWnd& from) {
  showEmbattleFrame(queue, {.confirmCallback = {[queue, &from](BattleQueueType, const Lineup&, bool stays) {
                                                  if (stays || CampaignSystem::getInstance().isExsitArray(queue))
                                                    return;
                                                  tip("HUNDUNSHIJIE21");
                                                  showEmbattleForHelp(queue, from);
                                                },
                                                &from}});
}
