/*
 * Works out by which ways a pet can be won at this moment, and what a tap on each of them does.
 * waysToPet asks the campaign, the souls, the current call and the wild pets in turn; the order in
 * which it adds them is the order in which they are listed, apart from the souls, which may move
 * to the front. The file also puts the button of the rare pets into the menu of SpaceTimeFrame.
 */
#include "game/logic/ui/Pet/PetWays.h"

#include "game/logic/campaign/CampaignSystem.h"
#include "game/logic/guide/GuideSystem.h"
#include "game/logic/item/ItemSystem.h"
#include "game/logic/message/MsgSystem.h"
#include "game/logic/pet/PetChances.h"
#include "game/logic/pet/PetKind.h"
#include "game/logic/text/Localize.h"
#include "game/logic/ui/Campaign/CopyCardFrame.h"
#include "game/logic/ui/Pet/SelectPetToChallengeFrame.h"
#include "game/logic/ui/Recharge/CallPetInTimeFrame.h"
#include "game/logic/ui/Recharge/CalledPets.h"
#include "game/logic/ui/kit/MenuButton.h"
#include "game/logic/ui/kit/Price.h"
#include "game/net/GameNetDispatcher.h"
#include "game/net/Pet.h"
#include "rules/Festival.h"
#include "rules/PetGrowth.h"

namespace {

const CampaignStage* stageOf(int pet) {
  const CampaignSystem& campaign = CampaignSystem::getInstance();
  // A stage that has been passed no longer counts as a way, so the result is null once all stages
  // with this pet are done.
  for (const auto& [id, stage] : campaign.stages())
    if (stage.pet == pet && !campaign.isCampaignPass(id)) return &stage;
  return nullptr;
}

void callBySouls(int entry) {
  const PetCare& pet = careOf(entry);
  if (canPay({{pet.soul, pet.souls}})) Send<C2G_PET_CALL>({entry});
}

bool isCalledNow(int pet) {
  // Without a running offer petCall gives null, which has to be ruled out before its pets are
  // searched.
  const RechargeOffer* offer = petCall();
  return offer && findBy(offer->pets, &RechargeOffer::Pet::entry, pet);
}

const RegisterMenuButton BUTTON_OF_THE_RARE(
    {.menu = "SpaceTimeFrame",
     .name = "rare",
     .titleKey = "PET_WAY_RARE",
     .image = "menu_rarePets",
     .order = 2,
     .window = "CallPetInTimeFrame",
     .function = GuideFuncDefine::FIELD_FUNC_TUJIAN,
     .open = [] { petCall() ? showCallPetInTimeFrame() : tip("PET_WAY_RARE_NONE"); },
     .isOn = [] { return petCall() != nullptr; }});

}  // namespace

std::vector<PetWay> waysToPet(int entry) {
  // A pet with a path of its own has no other way. The entry has no button and its go is null, so
  // it must not be called.
  if (const std::string path = pathToPet(entry); !path.empty())
    return {{Localize_cns("PET_WAY_ITS_OWN"), path, "", nullptr}};
  std::vector<PetWay> ways;
  if (const CampaignStage* stage = stageOf(entry))
    ways.push_back({Localize_cns("MENU_CAMPAIGN"), Localize_cns("PET_WAY_STAGE", stage->indexName), "FUN_TIPS_GO",
                    [](int pet) { showCopyCard(0, 0, stageOf(pet)->Id); }, "CopyCardFrame"});
  if (const PetCare& pet = careOf(entry); pet.soul)
    ways.insert(canCall(entry) ? ways.begin() : ways.end(),
                {ItemSystem::getInstance().getItemName(pet.soul), needText({pet.soul, pet.souls}), "PET_CALL",
                 &callBySouls, "", canCall(entry)});
  if (isCalledNow(entry))
    ways.push_back({Localize_cns("PET_WAY_RARE"), Localize_cns("PET_WAY_RARE_DES"), "FUN_TIPS_GO",
                    [](int) { showCallPetInTimeFrame(); }, "CallPetInTimeFrame"});
  if (entry == opHalloween::pet) return ways;  // it never comes along by chance
  ways.push_back({Localize_cns("RECRUIT_TITLE"), Localize_cns("PET_WAY_WILD"), "FUN_TIPS_GO",
                  [](int) { showSelectPetToChallengeFrame(); }});
  return ways;
}
