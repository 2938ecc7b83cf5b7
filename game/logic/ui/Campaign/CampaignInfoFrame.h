#pragma once

#include "game/logic/campaign/CampaignSystem.h"

class BaseWnd;
namespace engine {
class Control;
}

// What stands between choosing a fight and starting it. A stage of the campaign, the one that CampaignSystem holds,
// opens out of its button on the map.
void showCampaignInfoFrame(BaseWnd& map, engine::Control& button);
