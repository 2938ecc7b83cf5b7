/*
 * Leaves opening the page to the device's own browser.
 */
#include "game/logic/role/RoleSystem.h"

#include "engine/device/Device.h"
#include "launch/define.h"

void RoleSystem::openShopScore() { Engine::current().device.openBrowser(BrowserDefine::APP_COMMENT); }
