#pragma once

void showLegionPangaeaCampFrame(int camp);  // the lord's window for the last one
