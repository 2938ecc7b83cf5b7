#pragma once

void showCityPreview(int server);  // what its city has, and who rules there
